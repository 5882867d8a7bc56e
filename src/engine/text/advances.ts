import fredoka from "./fredoka.json"

/** Widths of letters as shares of the font size, the same with and without a picture. */

export const fontFamily = "Fredoka"
export const fontWeight = { plain: 500, bold: 600 }
/** From the top of a line to the letters' foot, and the line's height. */
export const ascent = 0.974
export const lineHeight = 1.21

/** The code units up to here are looked up, the others go by kind. */
const known = 0x2300

function readTable(runs: number[][]): Float32Array {
  const table = new Float32Array(known).fill(Number.NaN)
  for (const [first, ...advances] of runs)
    for (const [i, advance] of advances.entries()) table[first! + i] = advance / 1000
  return table
}

const plain = readTable(fredoka.plain)
const bold = readTable(fredoka.bold)

/** Writes the advance of each code unit of `text` to `out`, from `at` on. Parts of one letter count once. */
export function writeAdvances(text: string, isBold: boolean, out: Float32Array, at = 0): void {
  const table = isBold ? bold : plain
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i)
    let advance = code < known ? table[code]! : advanceByKind(code)
    // A letter that the font lacks is as wide as the one it is made from.
    if (Number.isNaN(advance)) {
      const base = text[i]!.normalize("NFD").charCodeAt(0)
      advance = base < known && base !== code ? table[base]! : advanceByKind(code)
      if (Number.isNaN(advance)) advance = advanceByKind(code)
      table[code] = advance
    }
    out[at + i] = advance
  }
}

/** For scripts that the device's own fonts draw. */
function advanceByKind(code: number): number {
  if (code < 0x20 || isMark(code)) return 0
  if (code >= 0xdc00 && code < 0xe000) return 0
  if (code >= 0xd800 && code < 0xdc00) return 1.25
  if (isIdeograph(code)) return 1
  if (code >= 0x400 && code < 0x530) return 0.6
  return 0.55
}

/** Drawn onto the letter before it. */
export function isMark(code: number): boolean {
  return (
    (code >= 0x300 && code < 0x370) ||
    (code >= 0x64b && code < 0x660) ||
    (code >= 0x200b && code < 0x2010) ||
    (code >= 0xfe00 && code < 0xfe10)
  )
}

/** Of a script without blanks between words, where a line may break at any letter. */
export function isIdeograph(code: number): boolean {
  return (code >= 0x2e80 && code < 0xd7b0) || (code >= 0xf900 && code < 0xfb00) || (code >= 0xff00 && code < 0xff61)
}
