import { FixMath } from "../../base/FixMath"
import { registerComponent, withValues } from "../Component"
import { Sprite } from "./Sprite"

interface ProgressBarValues {
  /** From 0 to 1. */
  progress: number
  /** Path of the node that shows the progress. If its sprite has a `fill`, that is changed, else the node's length. */
  bar: string
  vertical: boolean
  /** Fills from the right or from the top. */
  reverse: boolean
  /** Distance between the ends of the full bar and those of the node. */
  inset: number
}

/** Shows a progress as a bar. */
export class ProgressBar extends withValues<ProgressBarValues>({
  progress: 0,
  bar: "bar",
  vertical: false,
  reverse: false,
  inset: 0,
}) {
  override changed(): void {
    super.changed()
    const bar = this.node?.find(this.bar)
    if (!bar) return
    const share = FixMath.clamp01(this.progress)
    const sprite = bar.get(Sprite)
    if (sprite && sprite.fill !== "none") {
      sprite.fillStart = this.reverse ? 1 : 0
      sprite.fillRange = this.reverse ? -share : share
      return
    }
    const { node, vertical, inset } = this
    const full = (vertical ? node.height : node.width) - inset * 2
    // Rounded ends need a minimum length.
    const shortest = Math.min(vertical ? bar.width : bar.height, full)
    const length = share && Math.max(full * share, shortest)
    const from = inset + (this.reverse ? full - length : 0)
    if (vertical) {
      bar.height = length
      bar.y = from - node.height * node.anchorY + length * bar.anchorY
    } else {
      bar.width = length
      bar.x = from - node.width * node.anchorX + length * bar.anchorX
    }
  }

  override onResize(): void {
    this.changed()
  }
}

declare module "../Component" {
  interface ComponentNames {
    ProgressBar: ProgressBar
  }
}
registerComponent("ProgressBar", ProgressBar)
