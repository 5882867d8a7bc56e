/*
 * Draws a locked chest glyph on a slot picture as one square node.
 */
import { Node, Sprite } from "../../../ui/kit"

export const path = "ui/module/common/FlyLamp"

export default (
  <Node width={60} height={60}>
    <Sprite size={60} picture="kit/slot-60/q3" />
    <Sprite size={38} y={4} picture="kit/glyph-38/dark/locked-chest" />
  </Node>
)
