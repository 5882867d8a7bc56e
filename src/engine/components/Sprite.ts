import type { SpriteFrame } from "../assets/Asset"
import { assets } from "../assets/assets"
import { registerComponent, withValues } from "../Component"

interface SpriteValues {
  /** The path of its picture, as prefabs give it. */
  picture: string
  frame: SpriteFrame | null
  /** The node takes the picture's own size; else the picture fills the node's box. */
  native: boolean
  /** 0xRRGGBB, multiplied with the picture. */
  color: number
  grey: boolean
  /** Left and right change places within the box; what hangs on the node stays as it is. */
  mirrored: boolean
  /** How far each edge stays unstretched: left, top, right, bottom. Without one the frame's own border counts. */
  border: readonly [number, number, number, number] | null
  /** Shows only a part: from the left, from the bottom, round the centre, or what a disc in the box covers. */
  fill: "none" | "horizontal" | "vertical" | "radial" | "disc"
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
  mirrored: false,
  border: null,
  fill: "none",
  fillStart: 0,
  fillRange: 1,
}) {
  override get frame(): SpriteFrame | null {
    return super.frame ?? (this.picture ? assets.picture(this.picture) : null)
  }

  override set frame(value: SpriteFrame | null) {
    this.#show("", value)
  }

  override get picture(): string {
    return super.picture
  }

  override set picture(path: string) {
    this.#show(path, null)
  }

  override changed(): void {
    super.changed()
    const frame = this.native && this.node ? this.frame : null
    if (frame) this.node.setSize(frame.width, frame.height)
  }

  #show(picture: string, frame: SpriteFrame | null): void {
    if (picture === this.values.picture && frame === this.values.frame) return
    this.values.picture = picture
    this.values.frame = frame
    this.changed()
  }
}

declare module "../Component" {
  interface ComponentNames {
    Sprite: Sprite
  }
}
registerComponent("Sprite", Sprite)
