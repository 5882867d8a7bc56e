import { fontFamily, fontWeight } from "../text/advances"
import type { Atlas, Region } from "./Atlas"

/** A letter's pixels: where they lie on a page and from where on the line they are drawn. */
export class Glyph {
  /** The letter's own font has come: it was painted by another one. */
  isStale = false
  #users = 0

  constructor(
    private readonly atlas: Atlas,
    readonly region: Region | null,
    /** From the letter's origin on the line's foot to the region's corner, in pixels, y downwards. */
    readonly left: number,
    readonly top: number,
    /** Has colours of its own. */
    readonly isPicture: boolean,
    private readonly forget: () => void,
  ) {}

  hold(): void {
    if (!this.#users++ && this.region) this.atlas.wake(this.region)
  }

  release(): void {
    if (!--this.#users && this.region) this.atlas.rest(this.region, this.forget)
  }
}

/** For scripts that our own font lacks. */
const otherFonts = `"Noto Sans", "ZCOOL KuaiLe", "Noto Sans Arabic", system-ui, sans-serif`

/** Hundreds of files make up the Chinese font: even their list is fetched only for the first letter that needs it. */
export const chineseFont = { ask: () => {} }
const chinese = /[\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef]/

/** How far a letter reaches to each side of its origin, in parts of its size. */
interface Extent {
  left: number
  right: number
  up: number
  down: number
  isPicture: boolean
}

/** All letters are measured and painted by fonts of this size: each other one would take browsers some milliseconds. */
const fontSize = 100

/** One thickness of all fonts. */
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
        isPicture: pictograph.test(letter) && hasColours(letter),
      }
      this.#extents.set(letter, extent)
    }
    return extent
  }

  renew(isNew: (letter: string) => boolean): void {
    for (const letter of this.#extents.keys()) if (isNew(letter)) this.#extents.delete(letter)
  }
}

const faces = { plain: new Face(fontWeight.plain), bold: new Face(fontWeight.bold) }

/** Letters of a face in one size, or their outlines, painted in white when they are first shown. */
class GlyphSet {
  readonly #glyphs = new Map<string, Glyph>()

  constructor(
    private readonly atlas: Atlas,
    private readonly face: Face,
    private readonly size: number,
    /** How far the outline reaches; 0 gives the letter itself. */
    private readonly outline: number,
  ) {}

  /** What was painted before. `phase` moves the letter right by that part of a pixel. */
  find(letter: string, phase: number): Glyph | null {
    const glyph = this.#glyphs.get(keyOf(letter, phase))
    return !glyph || glyph.region?.page.isClosing ? null : glyph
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
    const glyph = new Glyph(atlas, region, left, top, extent.isPicture, forget)
    this.#glyphs.set(key, glyph)
    return glyph
  }

  renew(isNew: (letter: string) => boolean): void {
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

/** Signs like hearts are coloured pictures in one font, and in another letters, which take the colour of their text. */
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

// Scripts whose letters change with their neighbours or run from the right: only the browser can set a whole line.
const joined = /[\u0590-\u0dff\u0e00-\u0eff\u1000-\u109f\u1780-\u17ff\ufb1d-\ufdff\ufe70-\ufefc]/
const fromRight = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/

/** Sets which way a line runs. Otherwise the full stop of one that runs from the right would stand at its beginning. */
function setDirection(canvas: CanvasRenderingContext2D, text: string): void {
  canvas.direction = fromRight.test(text) ? "rtl" : "ltr"
  canvas.textAlign = "left"
}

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

  /** Fonts have come for letters that another one has drawn so far; given as style sheets write it: "U+3b1-3c9, U+3d1". */
  renew(unicodeRanges: string): void {
    const ranges = [...unicodeRanges.matchAll(/U\+([\da-f?]+)(?:-([\da-f]+))?/gi)].map(([, from = "", to = from]) => [
      Number.parseInt(from.replaceAll("?", "0"), 16),
      Number.parseInt(to.replaceAll("?", "f"), 16),
    ]) as [number, number][]
    const isNew = (letter: string) => {
      const code = letter.codePointAt(0)!
      return code > 0x7e && ranges.some(([from, to]) => from <= code && code <= to)
    }
    for (const face of Object.values(faces)) face.renew(isNew)
    for (const set of this.#sets.values()) set.renew(isNew)
  }

  /** Sizes in pixels. */
  of(size: number, bold: boolean, outline: number): GlyphSet {
    const key = (Math.round(size * 4) * 2 + (bold ? 1 : 0)) * 1024 + Math.round(outline * 4)
    let set = this.#sets.get(key)
    if (!set) {
      set = new GlyphSet(this.atlas, bold ? faces.bold : faces.plain, size, outline)
      this.#sets.set(key, set)
    }
    return set
  }
}
