import { platform } from "../../../engine/platform"

/** Within so many milliseconds a finger taps twice. */
const TWICE = 500

/** Rows change places when something is claimed: the second tap of the same finger was meant for what was there before. */
export class SecondTap {
  #shown?: unknown
  #changedAt = Number.NEGATIVE_INFINITY

  /** What the row is about now. */
  show(what: unknown): void {
    if (this.#shown !== undefined && this.#shown !== what) this.#changedAt = platform.now()
    this.#shown = what
  }

  /** Whether a tap would only follow the one before. */
  get isMeantForOther(): boolean {
    return platform.now() - this.#changedAt < TWICE
  }
}
