import type { Label } from "../../engine/components/Label"
import { layOutText } from "../../engine/text/TextBlock"

/** What labels don't tell themselves. */
export const LabelUtil = {
  /** The size that a text needs in a label's style, its own text when none is given, no wider than the label's box. */
  measureSize(label: Label, text = label.text): { width: number; height: number } {
    const { width, height } = layOutText(text, label, label.node.width)
    return { width: Math.min(width, label.node.width), height }
  },

  /** Shows as much of a text as has room in one line, with dots where it goes on. */
  showStart(label: Label, text: string): void {
    const line = text.replace(/\s+/g, " ")
    const room = label.node.width
    const fits = (end: number) => layOutText(end < line.length ? `${line.slice(0, end)}…` : line, label).width <= room
    let [start, end] = [0, line.length]
    while (start < end) {
      const middle = Math.ceil((start + end) / 2)
      if (fits(middle)) start = middle
      else end = middle - 1
    }
    label.text = start < line.length ? `${line.slice(0, start).trimEnd()}…` : line
  },
}
