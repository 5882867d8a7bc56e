/*
 * Runs one repeating timer on a view and reports the time left until it reaches zero.
 */
import { TimeUtil } from "../../../../core/util/TimeUtil"
import type { BaseView } from "../../../../ui/view/BaseView"

/** Calls `show` each second with the whole seconds left. */
export class Countdown {
  #timer = 0

  constructor(
    readonly view: BaseView,
    readonly show: (seconds: number) => void,
  ) {}

  /** `end` is in server seconds. */
  start(end: number, onEnd?: () => void): void {
    this.stop()
    const left = () => Math.max(Math.floor(end - TimeUtil.serverTime), 0)
    this.show(left())
    // An end that has already passed shows 0 once, sets no timer and doesn't call `onEnd`.
    if (!left()) return
    this.#timer = this.view.every(1, () => {
      this.show(left())
      if (left()) return
      this.stop()
      onEnd?.()
    })
  }

  stop(): void {
    if (this.#timer) this.view.removeTimer(this.#timer)
    this.#timer = 0
  }
}
