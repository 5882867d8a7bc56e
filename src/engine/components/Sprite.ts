import type { SpriteFrame } from "../assets/Asset"
import { assets } from "../assets/assets"
import { registerComponent, withValues } from "../Component"

interface SpriteValues {
  /** Path of the picture, as set by prefabs. Setting `frame` clears it. */
  picture: string
  frame: SpriteFrame | null
  /** Path of a picture that is shown until the sprite's own one is ready. */
  loadingPicture: string
  /** Gives the node the size of the picture. Otherwise the picture is stretched to the node's size. */
  native: boolean
  /** Tint, 0xRRGGBB. */
  color: number
  grey: boolean
  /** Mirrors the picture horizontally, but not the children of the node. */
  mirrored: boolean
  /** Widths of the edges that aren't stretched: left, top, right, bottom. Null: the picture's own border. */
  border: readonly [number, number, number, number] | null
  /**
   * Shows a part of the picture. "horizontal" starts at the left, "vertical" at the bottom, "radial" turns about the
   * centre, and "disc" is a circle within the box.
   */
  fill: "none" | "horizontal" | "vertical" | "radial" | "disc"
  /** Start of the visible part, from 0 to 1. Radial parts start at the right and turn counter-clockwise. */
  fillStart: number
  /** Size of the visible part, from -1 to 1. Negative values reverse the direction. */
  fillRange: number
}

/** Shows a picture. */
export class Sprite extends withValues<SpriteValues>({
  picture: "",
  frame: null,
  loadingPicture: "",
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
