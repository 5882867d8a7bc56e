import { lineHeight, writeAdvances } from "./advances"
import { balanceLines } from "./balanceLines"
import { breakLines } from "./breakLines"

/** A text broken into lines, ready to be drawn. */
export interface TextBlock {
  fontSize: number
  lineHeight: number
  /** Width of the longest line, and height of all lines. */
  width: number
  height: number
  lines: readonly { text: string; width: number }[]
  /** Whether a word had to be split. */
  cut: boolean
}

interface TextStyle {
  fontSize: number
  bold?: boolean
  /** 0: derived from the font size. */
  lineHeight?: number
}

/** Share of the free space before the text for each alignment; for vertical ones, above it. */
export const alignShare = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 } as const

let advances = new Float32Array(256)

/** Returns a shared buffer for the advances of a text. Its content must be written anew. */
export function advancesFor(length: number): Float32Array {
  if (length > advances.length) advances = new Float32Array(length * 2)
  return advances
}

/** Returns the height of a line, in whole units. */
export function lineHeightOf(style: TextStyle): number {
  return style.lineHeight || Math.ceil(style.fontSize * lineHeight)
}

export function layOutText(
  text: string,
  style: TextStyle,
  maxWidth = Number.POSITIVE_INFINITY,
  isBalanced = false,
): TextBlock {
  const { fontSize } = style
  const own = advancesFor(text.length)
  writeAdvances(text, !!style.bold, own)
  const greedy = breakLines(text, own, maxWidth / fontSize)
  const broken = isBalanced ? balanceLines(greedy, text, own, maxWidth / fontSize) : greedy
  const lines = broken.map(line => ({ text: text.slice(line.start, line.end), width: line.width * fontSize }))
  const height = lineHeightOf(style)
  return {
    fontSize,
    lineHeight: height,
    width: Math.ceil(lines.reduce((width, line) => Math.max(width, line.width), 0)),
    height: lines.length * height,
    lines,
    cut: broken.some(line => line.cut),
  }
}

/** Lays out a text in the largest font size, up to its own, at which it fits the box without split words. */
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

/** Lays out a block anew with `balanceLines`. */
export function balanceText(block: TextBlock, text: string, style: TextStyle, maxWidth: number): TextBlock {
  return block.lines.length > 1 ? layOutText(text, scaled(style, block.fontSize), maxWidth, true) : block
}

function scaled({ fontSize: own, bold, lineHeight = 0 }: TextStyle, fontSize: number): TextStyle {
  return { fontSize, bold, lineHeight: (lineHeight * fontSize) / own }
}

function fits(block: TextBlock, width: number, height: number): boolean {
  return !block.cut && block.width <= width + 1 && block.height <= height + 1
}
