import type { RichText } from "../../engine/components/RichText"

/** Sets a label's text, and makes the label as wide as its text. Texts wider than `maxWidth` wrap. */
export function setFittedText(label: RichText, text: string, maxWidth: number): void {
  label.maxWidth = 0
  label.text = text
  if (label.node.width > maxWidth) label.maxWidth = maxWidth
}
