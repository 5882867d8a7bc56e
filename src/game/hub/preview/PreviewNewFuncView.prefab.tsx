/*
 * Lays out the announcement of a new function. The icon is a sibling of the panel and not its
 * child, so it stays visible when `PreviewNewFuncView` hides the panel and lets the icon fly.
 */
import { Dim, GoOn, Label, Node, Sprite, Title } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Node name="panel" width={720} height={1280} components={[{ type: "Clip", clip: "pop" }]}>
      <Dim />
      <Sprite size={700} y={100} picture="kit/rays-700/gold" opacity={0.5} />
      <Title text="New!" look="gold" width={360} y={290} />
      <Sprite size={220} y={100} picture="kit/token-220/paper" />
      <Label name="txtName" fontSize={40} on="coral" width={600} y={-60} />
      <GoOn y={-160} />
    </Node>
    <Sprite name="imgIcon" size={140} y={100} />
  </Node>
)
