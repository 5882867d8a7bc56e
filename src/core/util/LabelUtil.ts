import type { Label } from "../../engine/components/Label"

/** What labels don't tell themselves. */
export const LabelUtil = {
  /** The size a label's text needs, no wider than the label's box. The label stays as it is. */
  measureSize(label: Label): { width: number; height: number } {
    const { node, overflow } = label
    const { width, height } = node
    label.overflow = "none"
    const natural = Math.min(node.width, width)
    node.setSize(width, height)
    label.overflow = "resizeHeight"
    const needed = { width: natural, height: node.height }
    node.setSize(width, height)
    label.overflow = overflow
    return needed
  },
}
