import fredoka from "./fredoka.json"

/** Advance widths of characters relative to the font size. Texts have the same size in browsers and headless. */

export const fontFamily = "Fredoka"
export const fontWeight = { plain: 500, bold: 600 }
/** Distance from the top of a line to the baseline, relative to the font size. */
export const ascent = 0.974
/** Height of a line, relative to the font size. */
export const lineHeight = 1.21

/** Code units below this have an entry in the tables. The width of others depends on their script. */
const known = 0x2300

function readTable(runs: number[][]): Float32Array {
  const table = new Float32Array(known).fill(Number.NaN)
  for (const [first, ...advances] of runs)
    for (const [i, advance] of advances.entries()) table[first! + i] = advance / 1000
  return table
}

const plain = readTable(fredoka.plain)
const bold = readTable(fredoka.bold)

/**
 * Writes the advance of each code unit of `text` to `out`, starting at index `at`. Combining marks and low surrogates
 * have none.
 */
export function writeAdvances(text: string, isBold: boolean, out: Float32Array, at = 0): void {
  const table = isBold ? bold : plain
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i)
    let advance = code < known ? table[code]! : advanceByKind(code)
    // Letters that the font lacks are as wide as their base letter.
    if (Number.isNaN(advance)) {
      const base = text[i]!.normalize("NFD").charCodeAt(0)
      advance = base < known && base !== code ? table[base]! : advanceByKind(code)
      if (Number.isNaN(advance)) advance = advanceByKind(code)
      table[code] = advance
    }
    out[at + i] = advance
  }
}

/** Estimates the advance in scripts that are drawn with fonts of the device. */
function advanceByKind(code: number): number {
  if (code < 0x20 || isMark(code)) return 0
  if (code >= 0xdc00 && code < 0xe000) return 0
  if (code >= 0xd800 && code < 0xdc00) return 1.25
  if (isIdeograph(code)) return 1
  if (code >= 0x400 && code < 0x530) return 0.6
  return 0.55
}

const fromRight = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/

/** Whether a text has letters that are read from right to left. */
export function hasLettersFromRight(text: string): boolean {
  return fromRight.test(text)
}

/** Whether a code unit is a combining mark or has no width. */
export function isMark(code: number): boolean {
  return (
    (code >= 0x300 && code < 0x370) ||
    (code >= 0x64b && code < 0x660) ||
    (code >= 0x200b && code < 0x2010) ||
    (code >= 0xfe00 && code < 0xfe10)
  )
}

/** Whether a code unit belongs to a script without spaces between words, where lines can break at any character. */
export function isIdeograph(code: number): boolean {
  return (code >= 0x2e80 && code < 0xd7b0) || (code >= 0xf900 && code < 0xfb00) || (code >= 0xff00 && code < 0xff61)
}
