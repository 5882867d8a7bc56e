import { isIdeograph, isMark } from "./advances"

/** A line's letters, from `start` up to `end`, without the blanks at which it was broken. */
interface Line {
  start: number
  end: number
  width: number
  /** The line ends inside a word. */
  cut: boolean
}

const blank = 0x20
const hyphen = 0x2d
const newLine = 0x0a
const percent = 0x25
// Closing marks stay with the letter before them, opening ones with the letter after.
const closing = /[!),.:;?\]}、。〉》」』】〕！），．：；？｝…”’％]/
const opening = /[([{〈《「『【〔（｛“‘]/

/**
 * Breaks a text where its writer says so, and where it gets wider than `maxWidth`: between words, between ideographs,
 * and inside a word that is too long for a line of its own. Widths are in the unit of `advances`.
 */
export function breakLines(text: string, advances: Float32Array, maxWidth = Number.POSITIVE_INFINITY): Line[] {
  const lines: Line[] = []
  // Widths come as sums of rounded parts.
  const limit = maxWidth + 0.001
  let start = 0
  let width = 0
  /** Where the line could break last, and its width up to there without trailing blanks. */
  let next = 0
  let end = 0
  let endWidth = 0
  /** The width up to the last letter that is no blank. */
  let solidEnd = 0
  let solidWidth = 0
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i)
    if (code === newLine) {
      lines.push({ start, end: solidEnd, width: solidWidth, cut: false })
      start = next = end = solidEnd = i + 1
      width = endWidth = solidWidth = 0
      continue
    }
    if (i > start && canBreak(text, i)) {
      next = i
      end = solidEnd
      endWidth = solidWidth
    }
    width += advances[i]!
    if (code === blank) continue
    if (width > limit && i > start && !sticks(code)) {
      const cut = next <= start
      if (cut) {
        next = i
        end = solidEnd
        endWidth = solidWidth
      }
      lines.push({ start, end, width: endWidth, cut })
      start = next
      // What was already taken from the next line is measured again.
      width = endWidth = solidWidth = 0
      end = solidEnd = start
      i = start - 1
      continue
    }
    solidEnd = i + 1
    solidWidth = width
  }
  lines.push({ start, end: solidEnd, width: solidWidth, cut: false })
  return lines
}

/** Whether the letter belongs to the one before it. */
function sticks(code: number): boolean {
  return (code >= 0xdc00 && code < 0xe000) || isMark(code)
}

function canBreak(text: string, i: number): boolean {
  const before = text.charCodeAt(i - 1)
  const after = text.charCodeAt(i)
  if (after === blank || sticks(after)) return false
  // "12 %"
  if (before === blank) return after !== percent
  if (before === hyphen) return i > 1 && text.charCodeAt(i - 2) !== blank && !isDigit(after)
  if (!isIdeograph(before) && !isIdeograph(after)) return false
  return !closing.test(text[i]!) && !opening.test(text[i - 1]!)
}

function isDigit(code: number): boolean {
  return code >= 0x30 && code < 0x3a
}
