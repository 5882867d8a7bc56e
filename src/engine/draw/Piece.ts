import { type Batch, type Batcher, Texture } from "pixi.js"
import type { View } from "./View"

/** A few triangles with one texture: the smallest thing that is drawn. Colours are 0xAABBGGRR. */
export class Piece {
  texture: Texture = Texture.EMPTY
  positions: Float32Array
  uvs: Float32Array
  /** One for each corner, in place of the common one. */
  colors: Uint32Array | null = null
  color = 0xffffffff
  ways = 0
  /** Its places count y upwards, as the scene does. */
  isUpward = false
  /** With so many pixels to a unit it is put on whole pixels while it stands upright; 0 leaves it where it is. */
  grid = 0
  attributeSize: number
  indexSize: number

  readonly batcherName = "pieces"
  readonly packAsQuad = false
  readonly topology = "triangle-list"
  readonly blendMode = "normal"
  readonly attributeOffset = 0
  readonly indexOffset = 0
  _textureId = -1
  _attributeStart = 0
  _indexStart = 0
  _batcher: Batcher = null!
  _batch: Batch = null!

  constructor(
    readonly view: View,
    corners: number,
    public indices: Uint16Array,
  ) {
    this.positions = new Float32Array(corners * 2)
    this.uvs = new Float32Array(corners * 2)
    this.attributeSize = corners
    this.indexSize = indices.length
  }

  /** Corner `at` lies at x, y below its view and shows the texture's point u, v. */
  set(at: number, x: number, y: number, u: number, v: number): void {
    const i = at * 2
    this.positions[i] = x
    this.positions[i + 1] = y
    this.uvs[i] = u
    this.uvs[i + 1] = v
  }
}

let quads = new Uint16Array(0)

/** The corners of so many rectangles, each given clockwise from its top left. */
export function quadIndices(count: number): Uint16Array {
  if (quads.length < count * 6) {
    quads = new Uint16Array(Math.max(count, 64) * 6)
    for (let i = 0; i * 6 < quads.length; i++)
      quads.set(
        [0, 1, 2, 0, 2, 3].map(corner => i * 4 + corner),
        i * 6,
      )
  }
  return quads.subarray(0, count * 6)
}

/** 0xRRGGBB as the batcher wants it. */
export function toPieceColor(rgb: number): number {
  return (0xff000000 | ((rgb & 0xff) << 16) | (rgb & 0xff00) | ((rgb >> 16) & 0xff)) >>> 0
}
