/*
 * Keeps the latest state of the riddles as the server reports it and sends the two riddle
 * requests. Both replies end in `#update`, which stores the records and then announces the change.
 * Views read the state through `get` and the configured riddles through `rows`.
 */
import type { Riddle } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { ActivityType } from "../../../config/contract/activities"
import { RiddleState } from "../../../config/contract/eventGames"
import type { Row } from "../../../config/Tables"
import { isOpen, requestWhenOpen } from "../common/gate"
import { ofRound } from "../framework/rounds"

declare global {
  interface Singletons {
    AutumnRiddles: AutumnRiddles
  }
}

/** Emitted on `normalEvent` when riddles have changed. */
export const OnAutumnRiddlesUpdate = event("OnAutumnRiddlesUpdate")

/** The riddles of the moon festival: their state and their requests. */
export class AutumnRiddles {
  readonly #riddles = new Map<number, Riddle>()

  constructor() {
    requestWhenOpen(() => this.send_24_50(), ActivityType.AutumnRiddles)
    netManager.addEventListener("act.act_autumn_guess_info_s2c", ({ guess_info }) => {
      // This reply replaces the whole state, so riddles it doesn't mention are dropped. The reply
      // to an answer changes just its own riddle.
      this.#riddles.clear()
      this.#update(guess_info)
    })
    netManager.addEventListener("act.act_autumn_guess_choose_s2c", ({ guess_info }) => {
      // A reply without a riddle changes nothing and emits no event.
      if (guess_info) this.#update([guess_info])
    })
  }

  send_24_50(): void {
    netManager.send("act.act_autumn_guess_info_c2s", {})
  }

  send_24_51(guess_id: number, choose: number): void {
    netManager.send("act.act_autumn_guess_choose_c2s", { guess_id, choose })
  }

  get(id: number): Riddle | undefined {
    return this.#riddles.get(id)
  }

  /** The riddles of the current round, in display order. */
  get rows(): Row<"Moonfestival_riddle">[] {
    return ofRound(configMoonfestival_riddle.rows, ActivityType.AutumnRiddles).sort((a, b) => a.rank_num - b.rank_num)
  }

  /**
   * Returns 1 or 0, not the number of open riddles, and 0 whenever the activity is closed.
   */
  getRiddlesRedNum(): number {
    const hasOpen = [...this.#riddles.values()].some(({ state }) => state === RiddleState.Open)
    return isOpen(ActivityType.AutumnRiddles) && hasOpen ? 1 : 0
  }

  #update(riddles: readonly Riddle[]): void {
    for (const riddle of riddles) this.#riddles.set(riddle.id, riddle)
    // Emitted once after the loop, so listeners find all records of the reply in place.
    normalEvent.emit(OnAutumnRiddlesUpdate)
  }
}
