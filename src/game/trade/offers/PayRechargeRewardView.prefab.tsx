/*
 * Adds the marks for `PayRechargeRewardView`: a gem, an empty node that holds the bundle's effect,
 * and three text pictures that stay hidden until a file is found for them.
 */
import { Node, Sprite } from "../../../ui/kit"
import { OfferWindow } from "./parts"

export default (
  <OfferWindow
    marks={[
      <Sprite name="gem" size={48} right={176} top={24} picture="kit/token-48/sky/cut-diamond" active={false} />,
      <Node name="effect" width={240} height={240} />,
      <Sprite name="title" width={200} height={90} left={0} top={0} active={false} />,
      <Sprite name="label" width={200} height={90} left={0} top={110} active={false} />,
      <Sprite name="caption" width={200} height={90} right={0} top={90} active={false} />,
    ]}
  />
)
