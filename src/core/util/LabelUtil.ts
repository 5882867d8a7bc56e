import type { Label } from "../../engine/components/Label"
import { layOutText } from "../../engine/text/TextBlock"

/** Measures and shortens the texts of labels. */
export const LabelUtil = {
  /**
   * Returns the space that a text needs in a label: the width of the unwrapped text, at most that of the label, and the
   * height of the text wrapped at the label's width.
   */
  measureSize(label: Label, text = label.text): { width: number; height: number } {
    const limit = label.node.width
    const unwrapped = layOutText(text, label)
    if (unwrapped.width <= limit) return { width: unwrapped.width, height: unwrapped.height }
    return { width: limit, height: layOutText(text, label, limit).height }
  },

  /** Shortens a text to one line of a label, with an ellipsis if something is left out. */
  startOf(text: string, label: Label): string {
    const letters = [...text.replace(/\s+/g, " ")]
    const upTo = (end: number) => letters.slice(0, end).join("")
    const room = label.node.width
    const fits = (end: number) => layOutText(end < letters.length ? `${upTo(end)}…` : upTo(end), label).width <= room
    let [start, end] = [0, letters.length]
    while (start < end) {
      const middle = Math.ceil((start + end) / 2)
      if (fits(middle)) start = middle
      else end = middle - 1
    }
    return start < letters.length ? `${upTo(start).trimEnd()}…` : upTo(start)
  },

  showStart(label: Label, text: string): void {
    label.text = LabelUtil.startOf(text, label)
  },
}
