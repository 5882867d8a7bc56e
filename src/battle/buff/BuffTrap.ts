/*
 * Fires a trap at the owner's place, at the start unless `param3` is 1, and then whenever the
 * collected time reaches the interval from the trap's row.
 */
import { FixMath } from "../../base/FixMath"
import type { TrapRow } from "../rows"
import { Trap, type TrapHolder } from "../skill/Trap"
import { Buff } from "./Buff"

const { round } = FixMath

/** A trap that moves with the owner and triggers at an interval. */
export class BuffTrap extends Buff implements TrapHolder {
  trapConfig!: TrapRow
  readonly triggerList: number[] = []
  #time = 0

  protected override onBegin(): void {
    const { param1: trapId, param3: skipsFirst } = this.config
    this.trapConfig = this.runner.getTrapRow(trapId)
    this.#time = 0
    if (skipsFirst !== 1) Trap.trigger(this, this.center)
  }

  protected override onUpdate(dt: number): void {
    const interval = this.trapConfig.execute[0]!
    if (this.#time >= interval) {
      Trap.trigger(this, this.center)
      // Keeps the remainder, so late frames don't stretch the average interval.
      this.#time = round(this.#time - interval)
    }
    this.#time = round(this.#time + dt)
  }

  protected override onDestroy(): void {
    // Emptied in place because the array is readonly and outlives this run of the pooled buff.
    this.triggerList.length = 0
  }
}
