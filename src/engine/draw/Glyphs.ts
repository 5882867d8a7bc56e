import { fontFamily, fontWeight, hasLettersFromRight } from "../text/advances"
import type { Atlas, Region } from "./Atlas"

/** A painted letter: its region in the atlas, and its position relative to the baseline. */
export class Glyph {
  /** The letter was painted in a fallback font, and its own font has loaded since. */
  isStale = false
  #users = 0

  constructor(
    private readonly atlas: Atlas,
    readonly region: Region | null,
    /** From the letter's origin on the baseline to the region's top left corner, in pixels, y downwards. */
    readonly left: number,
    readonly top: number,
    /** The advance width, in pixels. */
    readonly width: number,
    /** Whether the letter has its own colours, like an emoji. */
    readonly hasColors: boolean,
    private readonly forget: () => void,
  ) {}

  hold(): void {
    if (!this.#users++ && this.region) this.atlas.reuse(this.region)
  }

  release(): void {
    if (!--this.#users && this.region) this.atlas.release(this.region, this.forget)
  }
}

/** Fallback fonts for scripts that the game's font lacks. */
const otherFonts = `"Noto Sans", "ZCOOL KuaiLe", "Noto Sans Arabic", system-ui, sans-serif`

/** `ask` is called for Chinese letters. The font has hundreds of files, whose style sheet is loaded on first use. */
export const chineseFont = { ask: () => {} }
const chinese = /[\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef]/

/** A letter's bounding box around its origin, in multiples of the font size. */
interface Extent {
  left: number
  right: number
  up: number
  down: number
  width: number
  hasColors: boolean
}

/** The font size for measuring and painting, in pixels. Letters are scaled, because each new font size costs time. */
const fontSize = 100

/** All fonts in one weight. */
class Face {
  readonly css: string
  readonly #extents = new Map<string, Extent>()

  constructor(weight: number) {
    this.css = `${weight} ${fontSize}px ${fontFamily}, ${otherFonts}`
  }

  extentOf(letter: string): Extent {
    let extent = this.#extents.get(letter)
    if (!extent) {
      if (chinese.test(letter)) chineseFont.ask()
      ruler.font = this.css
      setDirection(ruler, letter)
      const box = ruler.measureText(letter)
      extent = {
        left: box.actualBoundingBoxLeft / fontSize,
        right: box.actualBoundingBoxRight / fontSize,
        up: box.actualBoundingBoxAscent / fontSize,
        down: box.actualBoundingBoxDescent / fontSize,
        width: box.width / fontSize,
        hasColors: pictograph.test(letter) && hasColours(letter),
      }
      this.#extents.set(letter, extent)
    }
    return extent
  }

  markStale(isNew: (letter: string) => boolean): void {
    for (const letter of this.#extents.keys()) if (isNew(letter)) this.#extents.delete(letter)
  }
}

/** The letters of a face in one size, or their outlines. They are painted in white on first use. */
class GlyphSet {
  readonly #glyphs = new Map<string, Glyph>()

  constructor(
    private readonly atlas: Atlas,
    private readonly face: Face,
    private readonly size: number,
    /** The outline's width in pixels; 0 for the letter itself. */
    private readonly outline: number,
  ) {}

  /** Returns a letter that is already painted, or null. `phase` shifts it to the right by a fraction of a pixel. */
  find(letter: string, phase: number): Glyph | null {
    return this.#glyphs.get(keyOf(letter, phase)) ?? null
  }

  paint(letter: string, phase: number): Glyph {
    const key = keyOf(letter, phase)
    const { outline, face, size, atlas } = this
    const extent = face.extentOf(letter)
    const left = Math.floor(-extent.left * size - outline) - 1
    const top = Math.floor(-extent.up * size - outline) - 1
    const width = Math.ceil(extent.right * size + phase + outline) + 1 - left
    const height = Math.ceil(extent.down * size + outline) + 1 - top
    const isEmpty = extent.right + extent.left <= 0
    const region = isEmpty
      ? null
      : atlas.addLetter(width, height, canvas => {
          canvas.translate(phase - left, -top)
          canvas.scale(size / fontSize, size / fontSize)
          canvas.font = face.css
          setDirection(canvas, letter)
          canvas.fillStyle = "#fff"
          if (outline) {
            canvas.strokeStyle = "#fff"
            canvas.lineWidth = (outline * 2 * fontSize) / size
            canvas.lineJoin = "round"
            canvas.strokeText(letter, 0, 0)
          }
          canvas.fillText(letter, 0, 0)
        })
    const forget = () => {
      if (this.#glyphs.get(key) === glyph) this.#glyphs.delete(key)
    }
    const glyph = new Glyph(atlas, region, left, top, extent.width * size, extent.hasColors, forget)
    this.#glyphs.set(key, glyph)
    return glyph
  }

  markStale(isNew: (letter: string) => boolean): void {
    for (const [key, glyph] of this.#glyphs) {
      if (!isNew(key)) continue
      glyph.isStale = true
      this.#glyphs.delete(key)
    }
  }
}

const keyOf = (letter: string, phase: number) => (phase ? letter + phase : letter)

const ruler = document.createElement("canvas").getContext("2d")!
const pictograph = /\p{Extended_Pictographic}/u
const sample = document.createElement("canvas").getContext("2d", { willReadFrequently: true })!
const sampleSize = 24

/** Whether a symbol is drawn in colour. That depends on the font: a heart can be an emoji or a plain letter. */
function hasColours(letter: string): boolean {
  sample.clearRect(0, 0, sampleSize, sampleSize)
  sample.font = `${sampleSize * 0.7}px ${fontFamily}, ${otherFonts}`
  sample.fillStyle = "#fff"
  sample.fillText(letter, 0, sampleSize * 0.8)
  const { data } = sample.getImageData(0, 0, sampleSize, sampleSize)
  for (let i = 0; i < data.length; i += 4)
    if (data[i + 3]! > 128 && Math.min(data[i]!, data[i + 1]!, data[i + 2]!) < 224) return true
  return false
}

// Scripts with joined letters or from right to left. Only the browser can lay out their lines.
const joined = /[\u0590-\u0dff\u0e00-\u0eff\u1000-\u109f\u1780-\u17ff\ufb1d-\ufdff\ufe70-\ufefc]/

/** Sets the text direction. Otherwise the full stop of a right-to-left line would be at its wrong end. */
function setDirection(canvas: CanvasRenderingContext2D, text: string): void {
  canvas.direction = hasLettersFromRight(text) ? "rtl" : "ltr"
  canvas.textAlign = "left"
}

const letters =
  /\p{Extended_Pictographic}(?:\u200d\p{Extended_Pictographic}|[\ufe0f\u{1f3fb}-\u{1f3ff}])*|\P{M}\p{M}*|\p{M}+/gu
const simple = /^[\x20-\x7e]*$/

/** Splits a text into letters that can be drawn separately. Lines in joined scripts stay whole. */
export function splitLetters(text: string): Iterable<string> {
  if (simple.test(text)) return text
  return joined.test(text) ? [text] : (text.match(letters) ?? [])
}

/** All painted letters, by size, weight and outline. */
export class Glyphs {
  readonly #faces = { plain: new Face(fontWeight.plain), bold: new Face(fontWeight.bold) }
  readonly #sets = new Map<number, GlyphSet>()

  constructor(private readonly atlas: Atlas) {}

  /** Marks letters as stale whose font has loaded. The ranges are written as in CSS: "U+3b1-3c9, U+3d1". */
  markStale(unicodeRanges: string): void {
    const ranges = [...unicodeRanges.matchAll(/U\+([\da-f?]+)(?:-([\da-f]+))?/gi)].map(([, from = "", to = from]) => [
      Number.parseInt(from.replaceAll("?", "0"), 16),
      Number.parseInt(to.replaceAll("?", "f"), 16),
    ]) as [number, number][]
    const isNew = (letter: string) => {
      const code = letter.codePointAt(0)!
      return code > 0x7e && ranges.some(([from, to]) => from <= code && code <= to)
    }
    for (const face of Object.values(this.#faces)) face.markStale(isNew)
    for (const set of this.#sets.values()) set.markStale(isNew)
  }

  /** Sizes in pixels. */
  setOf(size: number, bold: boolean, outline: number): GlyphSet {
    const key = (Math.round(size * 4) * 2 + (bold ? 1 : 0)) * 1024 + Math.round(outline * 4)
    let set = this.#sets.get(key)
    if (!set) {
      set = new GlyphSet(this.atlas, bold ? this.#faces.bold : this.#faces.plain, size, outline)
      this.#sets.set(key, set)
    }
    return set
  }
}
