import { ascent, writeAdvances } from "../text/advances"
import { advancesFor } from "../text/TextBlock"
import type { TextRun } from "../text/TextRun"
import type { Page } from "./Atlas"
import { type Glyph, type Glyphs, splitLetters } from "./Glyphs"
import { Piece, quadIndices, toPieceColor } from "./Piece"
import type { Part, View } from "./View"

interface Quad {
  glyph: Glyph
  x: number
  y: number
  head: number
  foot: number
}

/** The capacity of a piece is a multiple of this number of letters, so that small changes need no new piece. */
const step = 8

/** Draws text letter by letter from the atlas. A changed text only has to paint letters that are new. */
export class TextPart implements Part {
  pieces: Piece[] = []
  #quads: readonly Quad[] = []
  /** New letters are waiting to be painted. Until then the previous text is shown. */
  #isWaiting = false
  /** How far the latest run is shifted because its real width differs from the estimated one, in pixels. */
  #shift = 0

  constructor(
    private readonly view: View,
    private readonly glyphs: Glyphs,
    private readonly density: number,
    private readonly runs: () => readonly TextRun[],
    /** Schedules painting for this frame or a later one. */
    private readonly schedule: (paint: () => void) => void,
  ) {}

  refresh(): boolean {
    const quads = this.#layOut(false)
    if (quads) {
      this.#isWaiting = false
      return this.#show(quads)
    }
    if (!this.#isWaiting) {
      this.#isWaiting = true
      this.schedule(() => {
        if (!this.#isWaiting) return
        this.#isWaiting = false
        this.view.redraw(this.#show(this.#layOut(true)!))
      })
    }
    return false
  }

  relocate(): boolean {
    return this.#show(this.#quads)
  }

  free(): void {
    this.#isWaiting = false
    this.#hold([])
  }

  /** Whether the fonts of some letters have loaded since they were painted. */
  get isStale(): boolean {
    return this.#quads.some(({ glyph }) => glyph.isStale)
  }

  /** Returns null if letters are missing and `mayPaint` is false. */
  #layOut(mayPaint: boolean): readonly Quad[] | null {
    const outlines: Quad[] = []
    const letters: Quad[] = []
    for (const run of this.runs()) if (!this.#setRun(run, outlines, letters, mayPaint)) return null
    return outlines.length ? outlines.concat(letters) : letters
  }

  #show(quads: readonly Quad[]): boolean {
    this.#hold(quads)
    let reshaped = false
    let count = 0
    // One piece per atlas page. Nearly always all letters are on the same one.
    for (let start = 0; start < quads.length; ) {
      const { page } = quads[start]!.glyph.region!
      let end = start + 1
      while (end < quads.length && quads[end]!.glyph.region!.page === page) end++
      if (this.#draw(count++, page, quads, start, end)) reshaped = true
      start = end
    }
    if (count !== this.pieces.length) {
      this.pieces.length = count
      reshaped = true
    }
    return reshaped
  }

  /** Holds new letters before releasing old ones, so that letters in both texts stay in use. */
  #hold(quads: readonly Quad[]): void {
    for (let i = 0; i < quads.length; i++) quads[i]!.glyph.hold()
    for (let i = 0; i < this.#quads.length; i++) this.#quads[i]!.glyph.release()
    this.#quads = quads
  }

  #setRun(run: TextRun, outlines: Quad[], letters: Quad[], mayPaint: boolean): boolean {
    const { density } = this
    const { text, bold } = run
    const size = run.fontSize * density
    const advances = advancesFor(text.length)
    writeAdvances(text, bold, advances)
    const set = this.glyphs.setOf(size, bold, 0)
    const around = run.outlineWidth ? this.glyphs.setOf(size, bold, run.outlineWidth * density) : null
    const head = toPieceColor(run.color)
    const foot = run.footColor === undefined ? head : toPieceColor(run.footColor)
    const outline = toPieceColor(run.outlineColor)
    // Letters are centred vertically in the line height.
    const natural = run.fontSize * 1.21
    const y = Math.round((run.y + (run.lineHeight - natural) / 2 + ascent * run.fontSize) * density)
    // Subpixel positions per pixel. Low resolutions need more of them for even spacing.
    const phases = density >= 2.5 ? 1 : density >= 1.5 ? 2 : 4
    let at = 0
    if (!run.follows) this.#shift = 0
    const start = run.x * density + this.#shift
    let pen = start
    for (const letter of splitLetters(text)) {
      const place = Math.round(pen * phases) / phases
      let x = Math.floor(place)
      const phase = place - x
      const glyph = set.find(letter, phase) ?? (mayPaint ? set.paint(letter, phase) : null)
      const behind = around && (around.find(letter, phase) ?? (mayPaint ? around.paint(letter, phase) : null))
      if (!glyph || (around && !behind)) return false
      for (const end = at + letter.length; at < end; at++) pen += advances[at]! * size
      // Texts in joined scripts are one letter, whose width was only estimated.
      if (letter === text) {
        const spare = Math.round(pen - start - glyph.width)
        const shift = Math.round(spare * run.share)
        this.#shift += shift
        x += shift
        // Earlier runs of the line are on the right. They close the gap.
        if (run.follows && spare !== shift)
          for (const quad of [...letters, ...outlines]) if (quad.y === y) quad.x -= spare - shift
      }
      if (glyph.region) {
        letters.push({
          glyph,
          x,
          y,
          head: glyph.hasColors ? 0xffffffff : head,
          foot: glyph.hasColors ? 0xffffffff : foot,
        })
        if (behind) outlines.push({ glyph: behind, x, y, head: outline, foot: outline })
      }
    }
    return true
  }

  #draw(index: number, page: Page, quads: readonly Quad[], start: number, end: number): boolean {
    const count = end - start
    let piece = this.pieces[index]
    const reshaped = !piece || piece.attributeSize < count * 4
    if (!piece || reshaped) {
      const room = Math.ceil(count / step) * step
      piece = new Piece(this.view, room * 4, quadIndices(room))
      piece.colors = new Uint32Array(room * 4)
      piece.snapDensity = this.density
      this.pieces[index] = piece
    }
    piece.texture = page.texture
    const { density } = this
    const { pixelWidth, pixelHeight } = page
    const colors = piece.colors!
    let at = 0
    for (let i = start; i < end; i++) {
      const { glyph, x, y, head, foot } = quads[i]!
      const region = glyph.region!
      const left = (x + glyph.left) / density
      const top = (y + glyph.top) / density
      const right = left + region.width / density
      const bottom = top + region.height / density
      const u0 = region.x / pixelWidth
      const v0 = region.y / pixelHeight
      const u1 = (region.x + region.width) / pixelWidth
      const v1 = (region.y + region.height) / pixelHeight
      colors[at] = colors[at + 1] = head
      colors[at + 2] = colors[at + 3] = foot
      piece.set(at++, left, top, u0, v0)
      piece.set(at++, right, top, u1, v0)
      piece.set(at++, right, bottom, u1, v1)
      piece.set(at++, left, bottom, u0, v1)
    }
    // Clears the remaining letters of a longer previous text.
    piece.positions.fill(0, at * 2)
    return reshaped
  }
}
