import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

/** Nesting limit for buffs that trigger each other. Only rows that form an endless cycle reach it. */
const MAX_DEPTH = 50
let depth = 0

/** Base class of buffs that give further buffs on events. */
export abstract class BuffTrigger extends Buff {
  #seen = 0

  protected override onBegin(): void {
    this.#seen = 0
  }

  /** Counts an event. Every `count`-th one gives the target the buffs of `param5`. */
  protected countEvent(count: number, target: Unit, time: number): void {
    if (++this.#seen < count) return
    this.#seen = 0
    this.giveBuffs(target, time)
  }

  protected giveBuffs(target: Unit, time: number): void {
    if (depth >= MAX_DEPTH) throw new Error(`Buff ${this.config.id} gives buffs that give it again, without end`)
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
