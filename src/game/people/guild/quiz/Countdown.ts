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
    const left = () => Math.floor(end - TimeUtil.serverTime)
    this.show(left())
    if (left() <= 0) return
    this.#timer = this.view.every(1, () => {
      this.show(Math.max(left(), 0))
      if (left() > 0) return
      this.stop()
      onEnd?.()
    })
  }

  stop(): void {
    if (this.#timer) this.view.removeTimer(this.#timer)
    this.#timer = 0
  }
}
