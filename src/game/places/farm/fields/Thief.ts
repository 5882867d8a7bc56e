import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"

/** Duration of the animation of a leaving thief, in seconds. */
const LEAVING = 2

/** The marker of a thief on a field. A new thief appears only after the previous one has finished leaving. */
export class Thief {
  #isLeaving = false
  #isNextDue = false
  #timer = 0

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  arrive(): void {
    this.#isNextDue = this.#isLeaving
    if (!this.#isLeaving) this.#show("run", true)
  }

  leave(animation: "win" | "dead"): void {
    // The thief that was due next has left as well.
    this.#isNextDue = false
    if (this.#isLeaving) return
    this.#isLeaving = true
    this.#show(animation, false)
    this.#timer = this.view.after(LEAVING, () => {
      this.#isLeaving = false
      this.node.active = false
      if (this.#isNextDue) this.arrive()
    })
  }

  /** Removes the thief without an animation. */
  remove(): void {
    this.view.removeTimer(this.#timer)
    this.#isLeaving = this.#isNextDue = false
    this.node.active = false
  }

  /** `share`: the remaining part of the theft, from 0 to 1. */
  showTime(seconds: number, share: number): void {
    need(this.node, "time/txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(0, seconds))
    need(this.node, "time/clock", Sprite).fillRange = Math.min(0, -share)
  }

  #show(animation: string, isAtWork: boolean): void {
    this.node.active = true
    need(this.node, "time").active = isAtWork
    const figure = need(this.node, "body/figure", SpineSkeleton)
    figure.setAnimation(0, animation, isAtWork)
  }
}
