import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

/** Nobody means buffs to give one another as deep as this: such rows would do so without end. */
const TOO_DEEP = 50
let depth = 0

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
    if (depth >= TOO_DEEP) throw new Error(`Buff ${this.config.id} gives buffs that give it again, without end`)
    depth++
    try {
      for (const buffId of this.config.param5 as readonly number[]) {
        this.runner.addBuff(target, buffId, time, this.skillPar)
      }
    } finally {
      depth--
    }
  }
}
