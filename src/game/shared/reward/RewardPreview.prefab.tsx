/*
 * Lays out the reward preview: a dimmed screen and a paper sheet that carries a ribbon for the
 * title and one horizontal row of goods slots, both filled at run time.
 */
import { Dim, GoodsSlot, Label, List, Node, Sheet, Sprite } from "../../../ui/kit"

export default (
  <Node width={720} height={1280} components={[{ type: "Clip", target: "bg" }]}>
    <Dim />
    <Sheet name="bg" look="paper" radius={40} width={640} height={250} solid>
      <Sprite name="titleBg" width={440} height={72} top={-30} picture="kit/ribbon/coral">
        <Label name="title" size="title" on="coral" width={330} y={7} />
      </Sprite>
      <List name="rewardScroll" row={<GoodsSlot size={108} />} horizontal gap={12} width={600} height={140} top={72} />
    </Sheet>
  </Node>
)
