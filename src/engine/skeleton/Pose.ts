import type { SpriteFrame } from "../assets/Asset"

/** A component with a skeleton. `pose` is called only when the skeleton is rendered. */
export interface Posed {
  pose(): Pose
}

/** The pictures of a skeleton and their vertices at one moment. The object may be reused for later poses. */
export interface Pose {
  /** Changes whenever `slots` has other pictures or another order. */
  version: number
  /** From back to front. */
  slots: readonly PosedSlot[]
  /** Whether the whole skeleton is shown in white, as when a unit is hit. */
  white?: boolean
  /** x and y of each vertex, slot by slot, in the node's space. */
  vertices: Float32Array
}

export interface PosedSlot {
  frame: SpriteFrame
  /** The position of each vertex in the frame's box: 0 to 1, y downwards. */
  uvs: ArrayLike<number>
  /** Three vertex indices per triangle, relative to the slot's first vertex. */
  triangles: ArrayLike<number>
  /** 0xAABBGGRR, multiplied with the picture. */
  color: number
  /** Additive blending. */
  glow: boolean
}
