import { fontFamily, fontWeight } from "../text/advances"
import { type Atlas, Edge, type Region } from "./Atlas"

/** A letter's pixels: where they lie on a page and from where on the line they are drawn. */
export interface Glyph {
  region: Region | null
  /** From the letter's origin on the line's foot to the region's corner, in pixels, y downwards. */
  left: number
  top: number
  /** Has colours of its own. */
  isPicture: boolean
}

/** For scripts that our own font lacks. */
const otherFonts = `"Noto Sans", "ZCOOL KuaiLe", "Noto Sans Arabic", system-ui, sans-serif`

/** Letters in one size and thickness, painted in white when they are first shown. */
class GlyphSet {
  readonly #glyphs = new Map<string, Glyph>()

  constructor(
    private readonly atlas: Atlas,
    private readonly size: number,
    private readonly bold: boolean,
    /** How far the outline reaches; 0 gives the letter itself. */
    private readonly outline: number,
  ) {}

  /** `phase` moves the letter right by that part of a pixel. */
  get(letter: string, phase: number): Glyph {
    const key = phase ? letter + phase : letter
    let glyph = this.#glyphs.get(key)
    if (!glyph) {
      glyph = this.#paint(letter, phase)
      this.#glyphs.set(key, glyph)
    }
    return glyph
  }

  #paint(letter: string, phase: number): Glyph {
    const { outline } = this
    const font = `${this.bold ? fontWeight.bold : fontWeight.plain} ${this.size}px ${fontFamily}, ${otherFonts}`
    ruler.font = font
    const box = ruler.measureText(letter)
    const left = Math.floor(-box.actualBoundingBoxLeft - outline) - 1
    const top = Math.floor(-box.actualBoundingBoxAscent - outline) - 1
    const width = Math.ceil(box.actualBoundingBoxRight + phase + outline) + 1 - left
    const height = Math.ceil(box.actualBoundingBoxDescent + outline) + 1 - top
    const isPicture = pictograph.test(letter)
    if (box.actualBoundingBoxRight + box.actualBoundingBoxLeft <= 0) return { region: null, left, top, isPicture }
    const region = this.atlas.add(width, height, Edge.Soft, canvas => {
      canvas.font = font
      canvas.fillStyle = "#fff"
      if (outline) {
        canvas.strokeStyle = "#fff"
        canvas.lineWidth = outline * 2
        canvas.lineJoin = "round"
        canvas.strokeText(letter, phase - left, -top)
      }
      canvas.fillText(letter, phase - left, -top)
    })
    return { region, left, top, isPicture }
  }
}

const ruler = document.createElement("canvas").getContext("2d")!
const pictograph = /\p{Extended_Pictographic}/u
// Scripts whose letters change with their neighbours or run from the right: only the browser can set a whole line.
const joined = /[\u0590-\u0dff\u0e00-\u0eff\u1000-\u109f\u1780-\u17ff\ufb1d-\ufdff\ufe70-\ufefc]/
const letters =
  /\p{Extended_Pictographic}(?:\u200d\p{Extended_Pictographic}|[\ufe0f\u{1f3fb}-\u{1f3ff}])*|\P{M}\p{M}*|\p{M}+/gu
const simple = /^[\x20-\x7e]*$/

/** What can be drawn one by one. */
export function splitLetters(text: string): Iterable<string> {
  if (simple.test(text)) return text
  return joined.test(text) ? [text] : (text.match(letters) ?? [])
}

/** All sets of letters in one resolution. */
export class Glyphs {
  readonly #sets = new Map<number, GlyphSet>()

  constructor(private readonly atlas: Atlas) {}

  /** Sizes in pixels. */
  of(size: number, bold: boolean, outline: number): GlyphSet {
    const key = (Math.round(size * 4) * 2 + (bold ? 1 : 0)) * 1024 + Math.round(outline * 4)
    let set = this.#sets.get(key)
    if (!set) {
      set = new GlyphSet(this.atlas, size, bold, outline)
      this.#sets.set(key, set)
    }
    return set
  }
}
