import { SpBuffState, StateTrigerType } from "../enums"
import { BuffTrigger } from "./BuffTrigger"

/** Gives the owner buffs on every `param2`-th event of a kind. */
export class BuffStateTrigger extends BuffTrigger {
  protected override readonly counter = SpBuffState.StateTriger

  override onStateTrigger(event: StateTrigerType): void {
    const { param1: watchedEvent, param2: count, param3: time } = this.config
    if (event === watchedEvent || watchedEvent === StateTrigerType.All) this.countEvent(count, this.owner, time)
  }
}
