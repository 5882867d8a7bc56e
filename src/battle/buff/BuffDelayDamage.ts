import { SpBuffState } from "../enums"
import { Buff } from "./Buff"

/** Turns each hit on the owner into a buff that deals the damage over time. */
export class BuffDelayDamage extends Buff {
  protected override readonly counter = SpBuffState.DelayDamage

  override onDamage(amount: number): void {
    const { param1: buffId, param2: time } = this.config
    this.runner.addBuff(this.owner, buffId, time, amount)
  }
}
