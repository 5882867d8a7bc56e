import type { SpriteFrame } from "../assets/Asset"
import { assets } from "../assets/assets"
import { registerComponent, withValues } from "../Component"
import { NodeEvent } from "../Node"
import { Sprite } from "./Sprite"

interface ButtonValues {
  /** Off, it answers no taps. */
  interactable: boolean
  /** Grey, like the pictures below it. It answers all the same. */
  grey: boolean
  /** How far it goes down while it is pressed. */
  sink: number
  /** The path of the picture its sprite shows while it is pressed; "" the same. */
  pressedPicture: string
}

/** Tells `NodeEvent.Click` on its node when it is pressed and released inside. */
export class Button extends withValues<ButtonValues>({ interactable: true, grey: false, sink: 5, pressedPicture: "" }) {
  #isDown = false
  #isGrey = false
  #normal: SpriteFrame | null = null
  #pressed: SpriteFrame | null = null

  override changed(): void {
    super.changed()
    if (!this.node || this.grey === this.#isGrey) return
    this.#isGrey = this.grey
    this.node.visit(node => {
      const sprite = node.get(Sprite)
      if (sprite) sprite.grey = this.grey
    })
  }

  override onPress(down: boolean): void {
    if (down === this.#isDown || (down && !this.interactable)) return
    this.#isDown = down
    this.node.y += down ? -this.sink : this.sink
    const sprite = this.pressedPicture ? this.node.get(Sprite) : null
    if (!sprite) return
    if (down) {
      this.#normal = sprite.frame
      this.#pressed = assets.picture(this.pressedPicture)
      sprite.frame = this.#pressed
    } else if (sprite.frame === this.#pressed) sprite.frame = this.#normal
  }

  override onClick(): void {
    if (this.interactable) this.node.emit(NodeEvent.Click, this)
  }

  override onDisable(): void {
    this.onPress(false)
  }
}

declare module "../Component" {
  interface ComponentNames {
    Button: Button
  }
}
registerComponent("Button", Button)
