/*
 * Watches the damage that the owner has taken in total and gives the `param5` buffs to the owner
 * or the attacker once per run of the buff.
 */
import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { SpBuffState } from "../enums"
import { BuffTrigger } from "./BuffTrigger"

const { round } = FixMath

/** Gives buffs once, when the total damage to the owner reaches a threshold. */
export class BuffTotalDamageTrigger extends BuffTrigger {
  protected override readonly counter = SpBuffState.TotalDamageTrigger
  #isDone = false

  protected override onBegin(): void {
    this.#isDone = false
  }

  override onTotalDamage(attackerId: number): void {
    if (this.#isDone || !this.#isEnough()) return
    // Set before the buffs are given, so damage they cause can't trigger this again.
    this.#isDone = true
    const { param3: toAttacker, param4: time } = this.config
    const target = toAttacker ? this.runner.battleMain.unitMgr.getUnit(attackerId) : this.owner
    if (target) this.giveBuffs(target, time)
  }

  #isEnough(): boolean {
    const { totalDamage, maxHp } = this.owner.data
    const { param1: kind, param2: threshold } = this.config
    if (kind === 0) return totalDamage >= threshold
    // With 1000 hit points and a threshold of 3000, 300 damage is enough. Kinds other than 0 and 1
    // pass at once.
    return kind !== 1 || round(totalDamage / maxHp) >= round(threshold / WHOLE)
  }
}
