import { SpBuffState, type StateTrigerType } from "../enums"
import type { Unit } from "../unit/Unit"
import { BuffTrigger } from "./BuffTrigger"

/** Gives buffs to the targets of the owner's double attacks. */
export class BuffDoubleTrigger extends BuffTrigger {
  protected override readonly counter = SpBuffState.StateTriger

  override onStateTrigger(_event: StateTrigerType, target: Unit): void {
    const { param1: count, param2: time } = this.config
    this.countEvent(count, target, time)
  }
}
