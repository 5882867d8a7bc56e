import { lineHeight, writeAdvances } from "./advances"
import { breakLines } from "./breakLines"

/** A text broken into lines, ready to be drawn. */
export interface TextBlock {
  fontSize: number
  lineHeight: number
  /** The longest line, and all lines together. */
  width: number
  height: number
  lines: readonly { text: string; width: number }[]
  /** A word was longer than a line. */
  cut: boolean
}

interface TextStyle {
  fontSize: number
  bold?: boolean
  /** 0: as the font size asks. */
  lineHeight?: number
}

/** Which share of the free room lies before a text, by how it is aligned; upright from the top. */
export const roomBefore = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 } as const

let advances = new Float32Array(256)

/** Room for the advances of a text; every caller writes it anew. */
export function advancesFor(length: number): Float32Array {
  if (length > advances.length) advances = new Float32Array(length * 2)
  return advances
}

/** The height of one line, in whole units. */
export function heightOfLine(style: TextStyle): number {
  return style.lineHeight || Math.ceil(style.fontSize * lineHeight)
}

export function layOutText(text: string, style: TextStyle, maxWidth = Number.POSITIVE_INFINITY): TextBlock {
  const { fontSize } = style
  const own = advancesFor(text.length)
  writeAdvances(text, !!style.bold, own)
  const broken = breakLines(text, own, maxWidth / fontSize)
  const lines = broken.map(line => ({ text: text.slice(line.start, line.end), width: line.width * fontSize }))
  const height = heightOfLine(style)
  return {
    fontSize,
    lineHeight: height,
    width: Math.ceil(lines.reduce((width, line) => Math.max(width, line.width), 0)),
    height: lines.length * height,
    lines,
    cut: broken.some(line => line.cut),
  }
}

/** Lays a text out in the largest size, up to its own, in which it fits the box without cut words. */
export function shrinkText(text: string, style: TextStyle, width: number, height: number): TextBlock {
  let fitting = layOutText(text, style, width)
  let tooBig = style.fontSize
  if (fits(fitting, width, height)) return fitting
  fitting = layOutText(text, scaled(style, 1), width)
  while (tooBig - fitting.fontSize > 0.5) {
    const block = layOutText(text, scaled(style, (fitting.fontSize + tooBig) / 2), width)
    if (fits(block, width, height)) fitting = block
    else tooBig = block.fontSize
  }
  return fitting
}

function scaled(style: TextStyle, fontSize: number): TextStyle {
  return { ...style, fontSize, lineHeight: ((style.lineHeight ?? 0) * fontSize) / style.fontSize }
}

function fits(block: TextBlock, width: number, height: number): boolean {
  return !block.cut && block.width <= width + 1 && block.height <= height + 1
}
