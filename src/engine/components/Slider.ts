import { FixMath } from "../../base/FixMath"
import { registerComponent, withValues } from "../Component"
import { type Touch, TouchEvent } from "../input"
import { NodeEvent } from "../Node"

interface SliderValues {
  /** From 0 to 1. */
  progress: number
  vertical: boolean
  interactable: boolean
  /** Path of the handle. */
  handle: string
  /** Path of an optional bar from its own left edge to the handle. */
  fill: string
}

/** Lets the player choose a value by dragging a handle. */
export class Slider extends withValues<SliderValues>({
  progress: 0,
  vertical: false,
  interactable: true,
  handle: "Handle",
  fill: "Fill",
}) {
  override changed(): void {
    super.changed()
    if (this.node) this.#placeHandle()
  }

  override onResize(): void {
    this.#placeHandle()
  }

  override onTouch(event: TouchEvent, touch: Touch): void {
    if (!this.interactable || event === TouchEvent.Cancel) return
    // Prevents scroll views from taking over the touch.
    touch.claim(this.node)
    const { node, vertical } = this
    const point = touch.in(node)
    const share = vertical ? point.y / node.height + node.anchorY : point.x / node.width + node.anchorX
    const progress = FixMath.clamp01(share)
    if (progress === this.progress) return
    this.progress = progress
    node.emit(NodeEvent.Slide, this)
  }

  #placeHandle(): void {
    const { node, progress, vertical } = this
    const handle = node.find(this.handle)
    if (!handle) return
    if (vertical) {
      handle.y = (progress - node.anchorY) * node.height
      return
    }
    handle.x = (progress - node.anchorX) * node.width
    const fill = node.find(this.fill)
    if (fill) fill.width = Math.max(handle.x - fill.x, 0)
  }
}

declare module "../Component" {
  interface ComponentNames {
    Slider: Slider
  }
}
registerComponent("Slider", Slider)
