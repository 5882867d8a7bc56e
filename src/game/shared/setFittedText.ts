import type { RichText } from "../../engine/components/RichText"

/** Sets a text whose box is as wide as the text, and breaks into lines where it would get wider than `most`. */
export function setFittedText(label: RichText, text: string, most: number): void {
  label.maxWidth = 0
  label.text = text
  if (label.node.width > most) label.maxWidth = most
}
