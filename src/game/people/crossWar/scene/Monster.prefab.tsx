/*
 * Stacks a dark disc flattened to about 31 units (120 × 0.26), an icon whose picture is set
 * elsewhere, and a bar.
 */
import { Bar, Node, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/Monster"

export default (
  <Node width={140} height={150}>
    <Sprite size={120} scaleY={0.26} y={-56} picture="kit/plain-60/ink" opacity={0.22} />
    <Sprite name="imgIcon" size={128} y={8} />
    <Bar name="pbHp" width={112} height={16} look="danger" y={-68} />
  </Node>
)
