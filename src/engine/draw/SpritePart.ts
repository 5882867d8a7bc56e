import { FixMath } from "../../base/FixMath"
import type { SpriteFrame } from "../assets/Asset"
import { assets } from "../assets/assets"
import type { Sprite } from "../components/Sprite"
import type { Region } from "./Atlas"
import type { Picture, Pictures } from "./Pictures"
import { Piece, toPieceColor } from "./Piece"
import { ColorEffect } from "./PieceBatcher"
import type { Part, View } from "./View"

/** Larger sliced sprites, in square units, are the paper of windows, panels and rows. */
const minPaper = 5e4
/** Larger sprites without borders, in square units, are skies and landscapes. */
const minLandscape = 5e5

/** Draws a sprite: simple, sliced (with borders of fixed width) or partly filled. */
export class SpritePart implements Part {
  pieces: Piece[] = []
  #frame: SpriteFrame | null = null
  #stretch = 0
  #picture: Picture | null = null
  #loading: { frame: SpriteFrame; picture: Picture } | null = null

  constructor(
    private readonly sprite: Sprite,
    private readonly view: View,
    private readonly pictures: Pictures,
  ) {}

  refresh(): boolean {
    const { sprite } = this
    let { frame } = sprite
    const { width, height } = sprite.node
    let border = sprite.border ?? frame?.border ?? null
    const stretch = border || !frame ? 1 : Math.min(width / frame.width, height / frame.height)
    this.#hold(frame, stretch, width * height > (border ? minPaper : minLandscape))
    let picture = this.#picture
    if (sprite.loadingPicture) {
      this.#holdLoadingPicture(picture?.region ? null : assets.picture(sprite.loadingPicture))
      if (this.#loading) {
        ;({ frame, picture } = this.#loading)
        border = frame.border
      }
    }
    if (!frame || !picture?.region || !width || !height) {
      const had = this.pieces.length > 0
      this.pieces = []
      return had
    }
    const indices = shapes[sprite.fill] ?? (border ? sliced : single)
    let piece = this.pieces[0]
    const reshaped = !piece || piece.indices !== indices
    if (!piece || reshaped) {
      piece = new Piece(this.view, Math.max(...indices) + 1, indices)
      this.pieces = [piece]
    }
    piece.texture = picture.region.page.texture
    piece.color = toPieceColor(sprite.color)
    piece.effect = sprite.grey ? ColorEffect.Grey : ColorEffect.Plain
    if (indices === fan) this.#drawRadial(piece, frame, picture, picture.region)
    else if (indices === disc) this.#drawDisc(piece, frame, picture, picture.region)
    else this.#drawGrid(piece, frame, picture, picture.region, border)
    return reshaped
  }

  relocate(): boolean {
    return this.refresh()
  }

  free(): void {
    this.#hold(null, 1)
    this.#holdLoadingPicture(null)
  }

  #hold(frame: SpriteFrame | null, stretch: number, isBackground = false): void {
    if (frame === this.#frame && stretch === this.#stretch) return
    // Takes the new picture before releasing the old one: both may be the same.
    const picture =
      frame && stretch > 0 && Number.isFinite(stretch)
        ? this.pictures.acquire(frame, stretch, this.#onLoaded, isBackground)
        : null
    if (this.#picture && this.#picture !== picture)
      this.pictures.release(this.#picture, this.#frame!, this.#stretch, this.#onLoaded)
    this.#picture = picture
    this.#frame = frame
    this.#stretch = stretch
  }

  #holdLoadingPicture(frame: SpriteFrame | null): void {
    const old = this.#loading
    if (frame === (old?.frame ?? null)) return
    this.#loading = frame && { frame, picture: this.pictures.acquire(frame, 1, this.#onLoaded, true) }
    if (old) this.pictures.release(old.picture, old.frame, 1, this.#onLoaded)
  }

  readonly #onLoaded = (): void => {
    this.view.redraw(this.refresh())
  }

  #drawGrid(
    piece: Piece,
    frame: SpriteFrame,
    { bleedX, bleedY }: Picture,
    region: Region,
    border: SpriteFrame["border"],
  ): void {
    const { fill, fillStart, fillRange, node } = this.sprite
    const { width, height } = node
    const [left, top, right, bottom] = border ?? [0, 0, 0, 0]
    const across = gridLines(width, frame.width, bleedX, border && [left, right])
    const down = gridLines(height, frame.height, bleedY, border && [top, bottom])
    if (fill !== "none") {
      const low = FixMath.clamp01(Math.min(fillStart, fillStart + fillRange))
      const high = FixMath.clamp01(Math.max(fillStart, fillStart + fillRange))
      if (fill === "horizontal") crop(across, low * width, high * width, width)
      else crop(down, (1 - high) * height, (1 - low) * height, height)
    }
    const [x, u] = toPage(across, -width * node.anchorX, region.x, region.width, frame.width + bleedX * 2)
    const [y, v] = toPage(down, -height * (1 - node.anchorY), region.y, region.height, frame.height + bleedY * 2)
    const { pixelWidth, pixelHeight } = region.page
    let at = 0
    for (let row = 0; row < y.length; row++)
      for (let column = 0; column < x.length; column++)
        piece.set(at++, this.#mirror(x[column]!), y[row]!, u[column]! / pixelWidth, v[row]! / pixelHeight)
  }

  /** Mirrors an x coordinate within the box if the sprite is mirrored. */
  #mirror(x: number): number {
    const { mirrored, node } = this.sprite
    return mirrored ? node.width * (1 - 2 * node.anchorX) - x : x
  }

  #drawDisc(piece: Piece, frame: SpriteFrame, picture: Picture, region: Region): void {
    const put = this.#vertexSetter(piece, frame, picture, region)
    for (let i = 0; i < corners; i++) {
      const angle = (i * 2 * Math.PI) / corners
      put(i, Math.cos(angle), Math.sin(angle))
    }
  }

  #drawRadial(piece: Piece, frame: SpriteFrame, picture: Picture, region: Region): void {
    const { fillStart, fillRange } = this.sprite
    const put = this.#vertexSetter(piece, frame, picture, region)
    const range = FixMath.clamp(fillRange, -1, 1)
    const from = Math.min(fillStart, fillStart + range)
    const to = from + Math.abs(range)
    put(0, 0, 0)
    let at = 1
    const [firstX, firstY] = onEdge(from)
    put(at++, firstX, firstY)
    // The box's corners are at 1/8, 3/8 … of a full turn.
    for (let corner = Math.floor(from * 4 + 0.5) + 0.5; corner < to * 4 && at < 6; corner++) {
      const [x, y] = onEdge(corner / 4)
      put(at++, x, y)
    }
    const [lastX, lastY] = onEdge(to)
    while (at < 7) put(at++, lastX, lastY)
  }

  /** Returns a function that sets a vertex by its position in the box, from -1 to 1 on both axes, y upwards. */
  #vertexSetter(piece: Piece, frame: SpriteFrame, { bleedX, bleedY }: Picture, region: Region) {
    const { width, height, anchorX, anchorY } = this.sprite.node
    const { page } = region
    const scaleU = region.width / (frame.width + bleedX * 2) / page.pixelWidth
    const scaleV = region.height / (frame.height + bleedY * 2) / page.pixelHeight
    return (at: number, x: number, y: number) =>
      piece.set(
        at,
        this.#mirror(width * ((x + 1) / 2 - anchorX)),
        height * (anchorY - (y + 1) / 2),
        region.x / page.pixelWidth + (bleedX + (frame.width * (x + 1)) / 2) * scaleU,
        region.y / page.pixelHeight + (bleedY + (frame.height * (1 - y)) / 2) * scaleV,
      )
  }
}

const single = gridIndices(1, 1)
const sliced = gridIndices(3, 3)
/** A fan of triangles around the centre: the two ends of the filled part and the box's four corners. */
const fan = new Uint16Array([0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6])
/** The number of vertices of a disc. */
const corners = 32
const disc = new Uint16Array(Array.from({ length: corners - 2 }, (_, i) => [0, i + 1, i + 2]).flat())
const shapes: Partial<Record<Sprite["fill"], Uint16Array>> = { radial: fan, disc }

/** Triangle indices for a grid of rectangles, whose vertices are listed row by row. */
function gridIndices(columns: number, rows: number): Uint16Array {
  const indices: number[] = []
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      const at = row * (columns + 1) + column
      const below = at + columns + 1
      indices.push(at, at + 1, below + 1, at, below + 1, below)
    }
  return new Uint16Array(indices)
}

/** The grid lines of one axis: their positions in the box, and in the picture. */
type GridLines = readonly [place: number[], pixel: number[]]

/** The grid lines of one axis, in units from the box's edge, and in the frame's units from the edge of its bleed. */
function gridLines(
  size: number,
  own: number,
  bleed: number,
  border: readonly [number, number] | null | undefined,
): GridLines {
  if (!border) {
    const scale = size / own
    return [
      [-bleed * scale, size + bleed * scale],
      [0, own + bleed * 2],
    ]
  }
  const [start, end] = border
  // If the box is smaller than both borders, they are scaled down.
  const scale = Math.min(size / (start + end || 1), 1)
  return [
    [-bleed, start * scale, size - end * scale, size + bleed],
    [0, bleed + start, bleed + own - end, own + bleed * 2],
  ]
}

/** Cuts off everything outside of two positions. At the ends of the box the bleed is kept. */
function crop([places, pixels]: GridLines, low: number, high: number, size: number): void {
  const from = low <= 0 && high > 0 ? Number.NEGATIVE_INFINITY : low
  const to = high >= size && low < size ? Number.POSITIVE_INFINITY : high
  const oldPlaces = [...places]
  const oldPixels = [...pixels]
  for (let i = 0; i < places.length; i++) {
    const place = Math.min(Math.max(oldPlaces[i]!, from), to)
    if (place === oldPlaces[i]) continue
    let next = 1
    while (next < places.length - 1 && oldPlaces[next]! < place) next++
    const span = oldPlaces[next]! - oldPlaces[next - 1]!
    const share = span ? (place - oldPlaces[next - 1]!) / span : 0
    places[i] = place
    pixels[i] = oldPixels[next - 1]! + (oldPixels[next]! - oldPixels[next - 1]!) * share
  }
}

/** Moves positions to the node's origin, and converts frame units to pixels of the page. */
function toPage([places, pixels]: GridLines, origin: number, start: number, length: number, own: number): GridLines {
  return [places.map(place => place + origin), pixels.map(pixel => start + (pixel * length) / own)]
}

/** The point where a ray from the centre leaves the box. `turn` is its angle in full turns, 0 to the right. */
function onEdge(turn: number): [number, number] {
  const x = Math.cos(turn * Math.PI * 2)
  const y = Math.sin(turn * Math.PI * 2)
  const reach = Math.max(Math.abs(x), Math.abs(y))
  return [x / reach, y / reach]
}
