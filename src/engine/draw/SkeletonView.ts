/*
 * Turns the slots of a pose into pieces for the batcher, and holds the pictures these slots need.
 * A refresh compares the pose's version with the last one seen: a different version rebuilds the
 * pieces, the same one only updates colours and the white effect in place. The load callback
 * forces a rebuild, because texture coordinates are computed during assembly.
 */
import type { SpriteFrame } from "../assets/Asset"
import type { Pose, Posed, PosedSlot } from "../skeleton/Pose"
import type { Region } from "./Atlas"
import type { Picture, Pictures } from "./Pictures"
import { Piece } from "./Piece"
import { ColorEffect } from "./PieceBatcher"
import type { Part, View } from "./View"

/**
 * Draws a skeleton. Successive slots on the same atlas page share a piece, so that there is usually only one. While
 * only its bones move, the batcher reads the vertices of the pose directly, without copies or allocations.
 */
export class SkeletonView implements Part {
  pieces: Piece[] = []
  readonly #pictures = new Map<SpriteFrame, Picture>()
  /**
   * NaN differs from every number, itself included, so the next refresh is sure to assemble.
   */
  #version = Number.NaN

  constructor(
    private readonly skeleton: Posed,
    private readonly view: View,
    private readonly pictures: Pictures,
  ) {}

  refresh(): boolean {
    const pose = this.skeleton.pose()
    if (pose.version !== this.#version) {
      this.#version = pose.version
      this.#assemble(pose)
      return true
    }
    // Runs on across the pieces, which together cover the slots in order.
    let at = 0
    for (const piece of this.pieces) {
      const colors = piece.colors!
      if (piece.effect !== ColorEffect.Glow) piece.effect = pose.white ? ColorEffect.White : ColorEffect.Plain
      for (let corner = 0; corner < piece.attributeSize; at++) {
        const { color, uvs } = pose.slots[at]!
        const end = corner + uvs.length / 2
        // The corners of a slot share one colour, so comparing the first is enough.
        if (colors[corner] === color) corner = end
        else while (corner < end) colors[corner++] = color
      }
    }
    return false
  }

  relocate(): boolean {
    this.#version = Number.NaN
    return this.refresh()
  }

  free(): void {
    for (const [frame, picture] of this.#pictures) this.pictures.release(picture, frame, 1, this.#onLoaded)
    this.#pictures.clear()
  }

  /**
   * A field, so that acquiring and releasing a picture pass the same function object.
   */
  readonly #onLoaded = (): void => {
    this.view.redraw(this.relocate())
  }

  #assemble({ slots, vertices, white }: Pose): void {
    // Must come first: looking up a slot's region relies on an entry for its frame.
    this.#holdPictures(slots)
    // A new figure appears only when all its pictures are ready. A visible one keeps showing those it has.
    if (!this.pieces.length && [...this.#pictures.values()].some(({ isLoading }) => isLoading)) return
    this.pieces = []
    let corner = 0
    for (let start = 0; start < slots.length; ) {
      const page = this.#regionOf(slots[start]!)?.page
      const { glow } = slots[start]!
      let end = start
      let corners = 0
      let indices = 0
      while (end < slots.length && this.#regionOf(slots[end]!)?.page === page && slots[end]!.glow === glow) {
        corners += slots[end]!.uvs.length / 2
        indices += slots[end]!.triangles.length
        end++
      }
      // Slots without a region get a piece with no triangles. It still takes up its corners, so
      // that later pieces stay aligned with the vertices and slots.
      const piece = new Piece(this.view, corners, new Uint16Array(page ? indices : 0))
      // Shares the pose's memory, two floats per corner. After a piece of 10 corners, one of 4
      // gets floats 20 to 27.
      piece.positions = vertices.subarray(corner * 2, (corner + corners) * 2)
      piece.isYUp = true
      piece.effect = glow ? ColorEffect.Glow : white ? ColorEffect.White : ColorEffect.Plain
      piece.colors = new Uint32Array(corners)
      if (page) {
        piece.texture = page.texture
        this.#fill(piece, slots, start, end)
      }
      this.pieces.push(piece)
      corner += corners
      start = end
    }
  }

  #fill(piece: Piece, slots: readonly PosedSlot[], start: number, end: number): void {
    let corner = 0
    let index = 0
    for (let i = start; i < end; i++) {
      const { frame, uvs, triangles, color } = slots[i]!
      const { page, x, y, width, height } = this.#regionOf(slots[i]!)!
      const { bleedX, bleedY } = this.#pictures.get(frame)!
      const first = corner
      const outerWidth = frame.width + bleedX * 2
      const outerHeight = frame.height + bleedY * 2
      for (let j = 0; j < uvs.length; j += 2) {
        // The region includes the frame's bleed. With a frame 100 wide, a bleed of 2 and a region
        // 52 wide at x = 50, a u of 0.5 lands at 50 + 52 / 104 * 52 = 76 pixels.
        piece.uvs[corner * 2] = (x + ((bleedX + uvs[j]! * frame.width) / outerWidth) * width) / page.pixelWidth
        piece.uvs[corner * 2 + 1] =
          (y + ((bleedY + uvs[j + 1]! * frame.height) / outerHeight) * height) / page.pixelHeight
        piece.colors![corner++] = color
      }
      // Triangles count from their slot's first corner, but indices from the piece's.
      for (let j = 0; j < triangles.length; j++) piece.indices[index++] = first + triangles[j]!
    }
  }

  #regionOf({ frame }: PosedSlot): Region | null {
    return this.#pictures.get(frame)!.region
  }

  /** Takes new pictures before releasing old ones, so that pictures in both sets stay in use. */
  #holdPictures(slots: readonly PosedSlot[]): void {
    // A frame used by several slots is acquired only once.
    const wanted = new Set(slots.map(({ frame }) => frame))
    for (const frame of wanted)
      if (!this.#pictures.has(frame)) this.#pictures.set(frame, this.pictures.acquire(frame, 1, this.#onLoaded))
    for (const [frame, picture] of this.#pictures) {
      if (wanted.has(frame)) continue
      this.pictures.release(picture, frame, 1, this.#onLoaded)
      this.#pictures.delete(frame)
    }
  }
}
