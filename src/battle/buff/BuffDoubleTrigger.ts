import { SpBuffState, type StateTrigerType } from "../enums"
import type { Unit } from "../unit/Unit"
import { BuffTrigger } from "./BuffTrigger"

/** Gives buffs to those whom the carrier's double attacks hit. */
export class BuffDoubleTrigger extends BuffTrigger {
  protected override readonly counter = SpBuffState.StateTriger

  override onStateTrigger(_event: StateTrigerType, struck: Unit): void {
    const { param1: count, param2: time } = this.config
    this.countEvent(count, struck, time)
  }
}
