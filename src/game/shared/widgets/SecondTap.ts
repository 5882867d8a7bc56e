import { platform } from "../../../engine/platform"
import { quickTaps } from "../../../engine/quickTaps"

/** Rows change places when something is claimed: the second tap of the same finger was meant for what was there before. */
export class SecondTap {
  #shown?: unknown
  #changedAt = Number.NEGATIVE_INFINITY

  /** What the row is about now. */
  show(what: unknown): void {
    if (this.#shown !== undefined && this.#shown !== what) this.#changedAt = platform.now()
    this.#shown = what
  }

  /** Whether a tap only repeats the one before. */
  get isMeantForOther(): boolean {
    return quickTaps.beganBefore(this.#changedAt)
  }
}
