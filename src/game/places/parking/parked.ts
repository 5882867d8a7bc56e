import { Texts } from "../../../../build/generated/texts"
import { FixMath } from "../../../base/FixMath"
import { percent } from "../../../base/numbers"
import { MINUTE } from "../../../base/seconds"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"

/** The time after which a parked mount earns no more, in seconds. */
export const LIMIT = MINUTE * ConfigGlobal.park_time_limit

/** Returns for how many seconds a mount has been earning. `start`: in server seconds. */
export function parkedSeconds(start: number): number {
  return FixMath.clamp(TimeUtil.serverTime - start, 0, LIMIT)
}

/** Returns the health as a percentage with two decimals, such as "33.33%". */
export function healthText(health: number, maxHealth: number): string {
  return percent(((100 * health) / (maxHealth || 1)).toFixed(2))
}

/** The shortest duration that is shown, in minutes. */
const MIN_DURATION = 30

/** Returns the text of a mount's protection, with its duration in minutes. */
export function safeText(until: number, start: number): string {
  return textWith(Texts.ProtectedMinutes, Math.max(Math.floor((until - start) / MINUTE), MIN_DURATION))
}

/** Determines when to request the new earnings of a parked mount: once per minute until the time limit. */
export class MinuteWatch {
  #last = -1

  begin(): void {
    this.#last = -1
  }

  /** Returns true once for each full minute since `start`. */
  takeMinute(start: number): boolean {
    const seconds = parkedSeconds(start)
    if (seconds % MINUTE || seconds === this.#last) return false
    this.#last = seconds
    return true
  }
}
