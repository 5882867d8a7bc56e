import { SpBuffState, StateTrigerType } from "../enums"
import { BuffTrigger } from "./BuffTrigger"

/** Gives the carrier buffs when something has happened to it often enough. */
export class BuffStateTrigger extends BuffTrigger {
  protected override readonly counter = SpBuffState.StateTriger

  override onStateTrigger(event: StateTrigerType): void {
    const { param1: awaited, param2: count, param3: time } = this.config
    if (event === awaited || awaited === StateTrigerType.All) this.countEvent(count, this.owner, time)
  }
}
