/**
 * A piece of text in one style on one line. Coordinates are relative to the node's origin, with the y axis pointing
 * down.
 */
export interface TextRun {
  text: string
  x: number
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
