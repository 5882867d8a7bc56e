import { SpBuffState } from "../enums"
import type { Unit } from "../unit/Unit"
import { BuffTrigger } from "./BuffTrigger"

/** Gives a target further buffs when the owner gives it a certain buff. These can trigger this buff again. */
export class BuffAddBuffTrigger extends BuffTrigger {
  protected override readonly counter = SpBuffState.AddBuffTrigger

  override onAddBuffTrigger(target: Unit, buffId: number, time: number): void {
    const { param1: watchedId, param2: count, param3: ownTime } = this.config
    if (buffId === watchedId) this.countEvent(count, target, ownTime || time)
  }
}
