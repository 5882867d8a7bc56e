import type { SpriteFrame } from "../assets/Asset"
import { assets } from "../assets/assets"
import { registerComponent, withValues } from "../Component"
import { NodeEvent } from "../Node"
import { Label } from "./Label"
import { Sprite } from "./Sprite"

interface ButtonValues {
  /** Whether the button handles taps. */
  interactable: boolean
  /** Draws the button as unavailable. It still handles taps, so that it can show the reason. */
  grey: boolean
  /** Distance by which the node moves down while it is pressed. */
  sink: number
  /** Path of the picture that the sprite shows while the button is pressed; "" for no change. */
  pressedPicture: string
  /** Path of the picture that the sprite shows while the button is grey; "" for its own picture without colour. */
  greyPicture: string
}

/** Emits `NodeEvent.Click` on its node when it is pressed and released inside. */
export class Button extends withValues<ButtonValues>({
  interactable: true,
  grey: false,
  sink: 5,
  pressedPicture: "",
  greyPicture: "",
}) {
  #isDown = false
  #isGrey = false
  /** The picture for the current state, and the sprite's normal picture. */
  #shown: SpriteFrame | null = null
  #normal: SpriteFrame | null = null
  readonly #outlines = new Map<Label, number>()

  override changed(): void {
    super.changed()
    if (!this.node || this.grey === this.#isGrey) return
    this.#isGrey = this.grey
    this.node.visit(node => {
      const sprite = node.get(Sprite)
      if (sprite && !(this.greyPicture && node === this.node)) sprite.grey = this.grey
      const label = node.get(Label)
      if (label) this.#greyOutline(label)
    })
    this.#showPicture()
  }

  override onPress(down: boolean): void {
    if (down === this.#isDown || (down && !this.interactable)) return
    this.#isDown = down
    this.node.y += down ? -this.sink : this.sink
    this.#showPicture()
  }

  #showPicture(): void {
    const path = this.#isGrey ? this.greyPicture : this.#isDown ? this.pressedPicture : ""
    const sprite = path || this.#shown ? this.node.get(Sprite) : null
    if (!sprite) return
    // If other code has changed the sprite's picture meanwhile, that one becomes the normal picture.
    if (!this.#shown || sprite.frame !== this.#shown) this.#normal = sprite.frame
    this.#shown = path ? assets.picture(path) : null
    sprite.frame = this.#shown ?? this.#normal
  }

  #greyOutline(label: Label): void {
    const own = this.#outlines.get(label)
    if (this.#isGrey) {
      this.#outlines.set(label, label.outlineColor)
      label.outlineColor = greyOf(label.outlineColor)
    } else if (own !== undefined && label.outlineColor === greyOf(own)) label.outlineColor = own
  }

  override onClick(): void {
    if (this.interactable) this.node.emit(NodeEvent.Click, this)
  }

  override onDisable(): void {
    this.onPress(false)
  }
}

function greyOf(color: number): number {
  const light = Math.round(((color >> 16) + ((color >> 8) & 255) + (color & 255)) / 3)
  return light * 0x010101
}

declare module "../Component" {
  interface ComponentNames {
    Button: Button
  }
}
registerComponent("Button", Button)
