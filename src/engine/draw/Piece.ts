import { type Batch, type Batcher, Texture } from "pixi.js"
import type { View } from "./View"

/** A mesh of triangles with one texture: the smallest unit of drawing. Colours are 0xAABBGGRR. */
export class Piece {
  texture: Texture = Texture.EMPTY
  positions: Float32Array
  uvs: Float32Array
  /** A colour per vertex, in place of `color`. */
  colors: Uint32Array | null = null
  color = 0xffffffff
  effect = 0
  /** Whether y points upwards in `positions`, as in the scene. */
  isYUp = false
  /** Device pixels per unit, to align unrotated pieces with whole pixels. 0 turns the alignment off. */
  snapDensity = 0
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

  /** Sets the vertex with index `at`: its position in the view, y downwards, and its texture coordinates. */
  set(at: number, x: number, y: number, u: number, v: number): void {
    const i = at * 2
    this.positions[i] = x
    this.positions[i + 1] = y
    this.uvs[i] = u
    this.uvs[i + 1] = v
  }
}

let quads = new Uint16Array(0)

/** Triangle indices for `count` rectangles, whose vertices run clockwise from the top left. */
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

/** Converts 0xRRGGBB to an opaque 0xAABBGGRR. */
export function toPieceColor(rgb: number): number {
  return (0xff000000 | ((rgb & 0xff) << 16) | (rgb & 0xff00) | ((rgb >> 16) & 0xff)) >>> 0
}
