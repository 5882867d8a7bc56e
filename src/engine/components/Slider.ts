import { FixMath } from "../../base/FixMath"
import { registerComponent, withValues } from "../Component"
import { type Touch, TouchEvent } from "../input"
import { NodeEvent } from "../Node"

interface SliderValues {
  /** 0 to 1. */
  progress: number
  vertical: boolean
  interactable: boolean
  /** The path below its node of the knob that the player moves. */
  handle: string
  /** The path of what reaches from its own left end to the knob, where there is something. */
  fill: string
}

/** A value that the player sets by sliding a knob along the node's box. */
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
    // Nothing else is to move under a finger that slides.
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
