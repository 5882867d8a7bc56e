/**
 * A piece of text in one style on one line. Coordinates are relative to the node's origin, with the y axis pointing
 * down.
 */
export interface TextRun {
  text: string
  x: number
  /** Where a text that is narrower or wider than estimated stays: 0 at its left end, 0.5 in its middle, 1 at its right. */
  share: number
  /** Whether the text moves with the previous run, which is on its right. */
  follows?: boolean
  /** Top of the line. */
  y: number
  fontSize: number
  lineHeight: number
  bold: boolean
  color: number
  /** Colour at the baseline, for gradients. */
  footColor?: number
  outlineColor: number
  outlineWidth: number
}
