import { SpBuffState } from "../enums"
import type { Unit } from "../unit/Unit"
import { BuffTrigger } from "./BuffTrigger"

/** Adds buffs to one that the carrier gives. They are reported to it in their turn. */
export class BuffAddBuffTrigger extends BuffTrigger {
  protected override readonly counter = SpBuffState.AddBuffTrigger

  override onAddBuffTrigger(target: Unit, buffId: number, time: number): void {
    const { param1: awaited, param2: count, param3: ownTime } = this.config
    if (buffId === awaited) this.countEvent(count, target, ownTime || time)
  }
}
