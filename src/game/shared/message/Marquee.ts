/*
 * Queues announcements and sends clones of `txtDesc` through the window `nodeView`, starting one
 * per call of `showNext` while fewer than two are moving. The strip is switched on with a new line
 * and off again when the last one has left.
 */
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { need } from "../../../ui/view/need"

/** Units per second. */
const SPEED = 80
const GAP = 100
const MAX_MOVING = 2

/** Announcements that move from right to left at the top of the screen. */
export class Marquee {
  readonly #waiting: string[] = []
  /** Visible announcements, the oldest first. */
  readonly #moving: Node[] = []

  add(text: string): void {
    this.#waiting.push(text)
  }

  showNext(layer: Node): void {
    if (!this.#waiting.length || this.#moving.length === MAX_MOVING) return
    const strip = need(layer, "rollTips")
    strip.active = true
    const view = need(strip, "nodeView")
    const line = cloneNode(need(view, "txtDesc"))
    line.active = true
    line.get(Label)!.text = this.#waiting.shift()!
    // The limit of two leaves at most one line here, so the oldest is also the one directly ahead.
    // A higher limit would need the last one instead.
    const [before] = this.#moving
    const end = before ? before.x + before.width + GAP : view.width
    // In a window 576 wide, a line at 300 that is 250 wide gives 650, so the new one starts there.
    // With the line at 100 the sum is 450, and the new one starts at the right edge, 576.
    const start = Math.max(end, view.width)
    line.setPosition(start, 0)
    view.addChild(line)
    this.#moving.push(line)
    normalTween
      .to(start, -(line.width + 20), (end + line.width) / SPEED, (_, x) => line.setPosition(x, 0))
      .call(() => {
        this.#moving.shift()!.destroy()
        if (!this.#moving.length) strip.active = false
      })
      .start()
  }
}
