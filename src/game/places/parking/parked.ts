import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { percent } from "../../../base/numbers"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"

/** Nobody earns for longer, in seconds. */
export const LIMIT = 60 * ConfigGlobal.park_time_limit

/** How long a mount has been earning. */
export function parkedSeconds(start: number): number {
  return Math.min(Math.max(TimeUtil.serverTime - start, 0), LIMIT)
}

/** "33.33%" */
export function healthText(health: number, most: number): string {
  return percent(((100 * health) / (most || 1)).toFixed(2))
}

const [MINUTE, LEAST] = [60, 30]

/** For how long a mount is left in peace. */
export function safeText(until: number, start: number): string {
  return format(GetLanguage(Texts.ProtectedMinutes), Math.max(Math.floor((until - start) / MINUTE), LEAST))
}

/** Tells once a minute that the server may have new earnings for a parked mount. */
export class MinuteWatch {
  #last = -1

  begin(): void {
    this.#last = -1
  }

  /** Whether a minute has passed; it is told once. */
  takeMinute(start: number): boolean {
    const seconds = parkedSeconds(start)
    if (seconds % MINUTE || seconds === this.#last) return false
    this.#last = seconds
    return true
  }
}
