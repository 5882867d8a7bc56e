import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

/** Gives buffs on every so many events of a kind. */
export abstract class BuffTrigger extends Buff {
  #seen = 0

  protected override onBegin(): void {
    this.#seen = 0
  }

  /** Counts an event; every `count`th gives the buffs of the row's list. */
  protected countEvent(count: number, target: Unit, time: number): void {
    if (++this.#seen < count) return
    this.#seen = 0
    this.giveBuffs(target, time)
  }

  protected giveBuffs(target: Unit, time: number): void {
    for (const buffId of this.config.param5 as readonly number[]) {
      this.runner.addBuff(target, buffId, time, this.skillPar)
    }
  }
}
