import { breakLines, canBreak, type Line } from "./breakLines"

/** The largest number of lines that are balanced. Longer texts are read like paragraphs. */
const mostLines = 4
/** The shorter of two lines that end with a sentence or a clause is at least this share of the longer one. */
const leastShare = 0.55
/** The precision of the lines' width, as a share of the widest line. */
const precision = 0.02

/** A line gives its last word to the next one only if it keeps at least this number. */
const fewestWords = 3

/**
 * Makes the lines of a short text about equally long, so that no word stands alone in the last one. Their number stays
 * the same. Longer texts are only changed by `joinSingleWords`. `lines` is the result of `breakLines` with the same
 * arguments.
 */
export function balanceLines(lines: Line[], text: string, advances: Float32Array, maxWidth: number): Line[] {
  if (lines.length < 2 || lines.some(line => line.cut)) return lines
  if (lines.length > mostLines || text.includes("\n")) return joinSingleWords(lines, text, advances, maxWidth)
  const parts = lines.length === 2 && splitAtClause(text, advances, maxWidth)
  if (parts) return parts
  let balanced = lines
  let width = Math.max(...lines.map(line => line.width))
  let tooNarrow = width / 2
  const step = width * precision
  while (width - tooNarrow > step) {
    const middle = (width + tooNarrow) / 2
    const next = breakLines(text, advances, middle)
    if (next.length === lines.length && !next.some(line => line.cut)) {
      balanced = next
      width = middle
    } else tooNarrow = middle
  }
  return balanced
}

/** Moves a word to each last line of a paragraph that has only one. `lines` is the result of `breakLines`. */
export function joinSingleWords(lines: Line[], text: string, advances: Float32Array, maxWidth: number): Line[] {
  const joined = [...lines]
  const isBreak = (at: number) => text[at] === "\n"
  for (const [i, { start, end }] of lines.entries()) {
    const before = lines[i - 1]
    const isLast = i === lines.length - 1 || isBreak(lines[i + 1]!.start - 1)
    if (!before || before.cut || !isLast || start === end || isBreak(start - 1) || text.slice(start, end).includes(" "))
      continue
    const words = text.slice(before.start, before.end).split(" ")
    const from = before.end - words.at(-1)!.length
    const last = lineOf(advances, from, end)
    if (words.length <= fewestWords || !canBreak(text, from) || last.width > maxWidth) continue
    joined[i - 1] = lineOf(advances, before.start, from - 1)
    joined[i] = last
  }
  return joined
}

/** Returns two lines that break after a clause or a sentence, or undefined if one of them would be too long or short. */
function splitAtClause(text: string, advances: Float32Array, maxWidth: number): Line[] | undefined {
  let best: Line[] | undefined
  let bestWidth = maxWidth
  for (const { index } of text.matchAll(/(?<=[,.!?:;]) /g)) {
    const first = lineOf(advances, 0, index)
    const second = lineOf(advances, index + 1, text.trimEnd().length)
    const width = Math.max(first.width, second.width)
    if (width > bestWidth || Math.min(first.width, second.width) < width * leastShare) continue
    best = [first, second]
    bestWidth = width
  }
  return best
}

function lineOf(advances: Float32Array, start: number, end: number): Line {
  let width = 0
  for (let i = start; i < end; i++) width += advances[i]!
  return { start, end, width, cut: false }
}
