import type { Node } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { EasingMethod } from "../../ui/tween/EasingMethod"
import type { BaseView } from "../../ui/view/BaseView"

const STEP = 0.05
const SECONDS = 0.18
/** Items that are placed within this time after `begin` are animated, in milliseconds. */
const OPENING = 100

/** Lets the first items of a page appear one after another. Items that are placed later appear at once. */
export class StaggeredEntrance {
  #until = 0
  #next = 0
  /** Nodes that have been placed since `begin`. */
  #placed = new WeakSet<Node>()

  /** `step` is the delay between two items, in seconds. */
  constructor(
    readonly view: BaseView,
    readonly step = STEP,
  ) {}

  begin(): void {
    this.#until = platform.now() + OPENING
    this.#next = 0
    this.#placed = new WeakSet()
  }

  /** Call this whenever an item is rendered. Only the first call after `begin` has an effect. */
  place(node: Node): void {
    if (this.#placed.has(node)) return
    this.#placed.add(node)
    node.setScale(1)
    if (platform.now() > this.#until) return
    this.#next += this.step
    node.setScale(0)
    this.view
      .addTween(0.6, 1, SECONDS, (_, scale) => node.setScale(scale))
      .easing(EasingMethod.BACK_OUT)
      .delay(this.#next)
      .start()
  }
}
