/*
 * Compares the hit points left after a hit, as a share of the maximum, with `param2`. If the
 * comparison holds and no cooldown is running, the owner gets the buff, and `onUpdate` counts the
 * new cooldown down.
 */
import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import { SpBuffState } from "../enums"
import { Buff } from "./Buff"

const { round } = FixMath

/** Gives the owner a buff when its hit points after a hit are above, below or at a threshold. */
export class BuffHpChangeTrigger extends Buff {
  protected override readonly counter = SpBuffState.HpChangeTriger
  #cooldown = 0

  protected override onBegin(): void {
    this.#cooldown = 0
  }

  override onDamage(currenHp: number): void {
    if (this.#cooldown > 0 || !this.#isMet(currenHp)) return
    const { param3: buffId, param4: time, param5 } = this.config
    // A missing or zero `param5[0]` makes the cooldown as long as the given buff's time.
    this.#cooldown = (param5[0] as number) || time
    this.runner.addBuff(this.owner, buffId, time, this.skillPar)
  }

  protected override onUpdate(dt: number): void {
    if (this.#cooldown > 0) this.#cooldown = round(this.#cooldown - dt)
  }

  /**
   * With `param2` 3000 and 250 of 1000 hit points, 0.25 < 0.3 meets comparison 1. Values other
   * than 0, 1 and 2 are never met.
   */
  #isMet(currenHp: number): boolean {
    const { param1: comparison, param2 } = this.config
    const share = round(currenHp / this.owner.data.getAttrib(AttribDefine.hp))
    const threshold = round(param2 / WHOLE)
    if (comparison === 0) return share > threshold
    if (comparison === 1) return share < threshold
    return comparison === 2 && share === threshold
  }
}
