/*
 * Draws a goods slot in a square node of the same size, 108 by default.
 */
import { type Element, GoodsSlot, Node } from "../../../ui/kit"

/** The template of a `GoodsRow`. */
export function GoodsCell({ size = 108 }: { size?: number }): Element {
  return (
    <Node name="item" width={size} height={size}>
      <GoodsSlot size={size} />
    </Node>
  )
}
