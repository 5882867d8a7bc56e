import type { Node } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { EasingMethod } from "../../ui/tween/EasingMethod"
import type { BaseView } from "../../ui/view/BaseView"

const [STEP, SECONDS] = [0.05, 0.18]
/** What is shown within this time of the opening belongs to it, in milliseconds. */
const OPENING = 100

/** Lays down what a page shows first, one piece after the other. What comes later is just there. */
export class StaggeredEntrance {
  #until = 0
  #next = 0

  constructor(readonly view: BaseView) {}

  begin(): void {
    this.#until = platform.now() + OPENING
    this.#next = 0
  }

  place(node: Node): void {
    node.setScale(1)
    if (platform.now() > this.#until) return
    this.#next += STEP
    node.setScale(0)
    this.view
      .addTween(0.6, 1, SECONDS, (_, scale) => node.setScale(scale))
      .easing(EasingMethod.BACK_OUT)
      .delay(this.#next)
      .start()
  }
}
