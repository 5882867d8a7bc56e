/*
 * Turns the measured lines of a label's text block into runs placed relative to the node's anchor,
 * with y growing downwards.
 */
import type { Label } from "../components/Label"
import { alignShare } from "../text/TextBlock"
import type { TextRun } from "../text/TextRun"

/** The lines of a label as text runs, positioned in the node's box. */
export function labelRuns(label: Label): TextRun[] {
  const { block, node, bold, color, gradient, outlineColor, outlineWidth } = label
  const left = -node.width * node.anchorX
  const top = -node.height * (1 - node.anchorY)
  // With a node height of 100, a block height of 60 and a share of 0.5, the first line starts 20
  // below the top.
  const first = (node.height - block.height) * alignShare[label.verticalAlign]
  const share = alignShare[label.horizontalAlign]
  return block.lines.map((line, i) => ({
    text: line.text,
    x: left + (node.width - line.width) * share,
    share,
    y: top + first + i * block.lineHeight,
    fontSize: block.fontSize,
    lineHeight: block.lineHeight,
    bold,
    color: gradient ? gradient[0] : color,
    footColor: gradient ? gradient[1] : undefined,
    outlineColor,
    outlineWidth,
  }))
}
