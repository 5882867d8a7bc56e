/*
 * Lays out the balloon. The outer node stays in place while the view moves `root` inside it.
 */
import { Icon, Node, Sprite } from "../../../ui/kit"

export default (
  <Node width={96} height={120}>
    <Node name="root" width={96} height={120} press={5}>
      <Icon glyph="air-balloon" size={92} color="coral" top={0} />
      <Sprite name="imgAd" size={40} bottom={0} picture="kit/token-40/sky/play-button" />
    </Node>
  </Node>
)
