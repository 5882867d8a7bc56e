import { GoodsSlot, Node } from "../../../ui/kit"
import type { Element } from "../../../ui/kit/jsx-runtime"

/** The template of a `GoodsRow`. */
export function GoodsCell({ size = 108 }: { size?: number }): Element {
  return (
    <Node name="item" width={size} height={size}>
      <GoodsSlot size={size} />
    </Node>
  )
}
