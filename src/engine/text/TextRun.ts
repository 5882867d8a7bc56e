/** Letters of one look on one line. Places are in units from the node's origin, y downwards. */
export interface TextRun {
  text: string
  x: number
  /** The line's top. */
  y: number
  fontSize: number
  lineHeight: number
  bold: boolean
  color: number
  /** At the letters' foot, when the colour changes on the way down. */
  footColor?: number
  outlineColor: number
  outlineWidth: number
}
