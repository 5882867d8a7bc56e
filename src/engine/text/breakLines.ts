import { isIdeograph, isMark } from "./advances"

/** The range of a line in the text, without spaces at its end. */
export interface Line {
  start: number
  end: number
  width: number
  /** Whether the line ends inside a word. */
  cut: boolean
}

const blank = 0x20
const hyphen = 0x2d
const newLine = 0x0a
// Lines don't break before closing punctuation and small Japanese letters, or after opening punctuation.
const closing = /[!),.:;?\]}、。〉》」』】〕！），．：；？｝…”’％ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶー々]/
const opening = /[([{〈《「『【〔（｛“‘]/
/** Punctuation that some languages separate from its word by a space: "12 %", "Merci !" */
const detached = /[!%:;?]/

/**
 * Breaks a text into lines: at line breaks, and where it exceeds `maxWidth`. It breaks between words, between
 * ideographs, and inside words that are longer than a line. Widths have the unit of `advances`.
 */
export function breakLines(text: string, advances: Float32Array, maxWidth = Number.POSITIVE_INFINITY): Line[] {
  const lines: Line[] = []
  // Allow for rounding errors in the sum of the widths.
  const limit = maxWidth + 0.001
  let start = 0
  let width = 0
  /** The last possible break in the line, and the end and width of the text before it without trailing spaces. */
  let next = 0
  let end = 0
  let endWidth = 0
  /** End and width of the line up to its last character that isn't a space. */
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
    if (width > limit && i > start && !isInseparable(code)) {
      const cut = next <= start
      if (cut) {
        next = i
        end = solidEnd
        endWidth = solidWidth
      }
      lines.push({ start, end, width: endWidth, cut })
      start = next
      // Measure the characters after the break again, as part of the next line.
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

/** Whether a code unit can't be separated from the one before it. */
function isInseparable(code: number): boolean {
  return (code >= 0xdc00 && code < 0xe000) || isMark(code)
}

/** Whether a line can begin at a position. */
export function canBreak(text: string, i: number): boolean {
  const before = text.charCodeAt(i - 1)
  const after = text.charCodeAt(i)
  if (after === blank || isInseparable(after)) return false
  if (before === blank) return !detached.test(text[i]!)
  if (before === hyphen) return i > 1 && text.charCodeAt(i - 2) !== blank && !isDigit(after)
  if (!isIdeograph(before) && !isIdeograph(after)) return false
  return !closing.test(text[i]!) && !opening.test(text[i - 1]!)
}

function isDigit(code: number): boolean {
  return code >= 0x30 && code < 0x3a
}
