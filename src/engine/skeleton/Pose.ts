import type { SpriteFrame } from "../assets/Asset"

/** A component that moves a skeleton. It is asked for its pose only when it is about to be seen. */
export interface Posed {
  pose(): Pose
}

/** Where the pictures of a skeleton are at this moment. The same object may be handed out again and again. */
export interface Pose {
  /** Another number whenever `slots` holds other pictures than before, or another order of them. */
  version: number
  /** From back to front. */
  slots: readonly PosedSlot[]
  /** All of it is shown in white, as at the moment of a blow. */
  white?: boolean
  /** x and y of every corner, slot after slot, in the node's space. */
  vertices: Float32Array
}

export interface PosedSlot {
  frame: SpriteFrame
  /** For each corner its place in the frame's box: 0 to 1, y downwards. */
  uvs: ArrayLike<number>
  /** Three corners each, counted from the slot's first. */
  triangles: ArrayLike<number>
  /** 0xAABBGGRR, multiplied with the picture. */
  color: number
  /** Adds light instead of covering. */
  glow: boolean
}
