import { SpBuffState } from "../enums"
import { Buff } from "./Buff"

/** Takes every hit on the carrier for later: each becomes a buff that deals it bit by bit. */
export class BuffDelayDamage extends Buff {
  protected override readonly counter = SpBuffState.DelayDamage

  override onDamage(amount: number): void {
    const { param1: buffId, param2: time } = this.config
    this.runner.addBuff(this.owner, buffId, time, amount)
  }
}
