import type { SpriteFrame } from "./Asset"
import { registerComponent, withValues } from "./Component"

export interface SpriteValues {
  /** The path of its picture, as prefabs give it. */
  picture: string
  frame: SpriteFrame | null
  /** The node takes the picture's own size; else the picture fills the node's box. */
  native: boolean
  /** 0xRRGGBB, multiplied with the picture. */
  color: number
  grey: boolean
  /** How far each edge stays unstretched: left, top, right, bottom. Without one the frame's own border counts. */
  border: readonly [number, number, number, number] | null
  /** Shows only a part: from the left, from the bottom, or round the centre. */
  fill: "none" | "horizontal" | "vertical" | "radial"
  /** Where the part begins, 0 to 1. Radial: from the right, counter-clockwise. */
  fillStart: number
  /** How much is shown, -1 to 1. Below 0 it grows the other way. */
  fillRange: number
}

/** Shows one picture. */
export class Sprite extends withValues<SpriteValues>({
  picture: "",
  frame: null,
  native: false,
  color: 0xffffff,
  grey: false,
  border: null,
  fill: "none",
  fillStart: 0,
  fillRange: 1,
}) {}

declare module "./Component" {
  interface ComponentNames {
    Sprite: Sprite
  }
}
registerComponent("Sprite", Sprite)
