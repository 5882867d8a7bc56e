/*
 * Recalculates the bonus on each `updateAttrib` call. The amount in force is kept in a field, so
 * the next call or the end of the buff can take exactly that back.
 */
import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../../config/contract/attributes"
import { Buff } from "./Buff"
import { changeAttrib } from "./BuffAttrib"

const { round, roundInt } = FixMath

/** Changes an attribute in proportion to the hit points that the owner has lost. */
export class BuffAttribCondition extends Buff {
  #amount = 0

  override updateAttrib(): void {
    const { data } = this.owner
    const { param1: attribute, param2: kind, param3: mode, param4: value, param5 } = this.config
    // Without this, repeated calls would add up.
    this.#revert()
    if (kind !== 0) return
    const hp = data.getAttrib(AttribDefine.hp)
    const lost = round(roundInt(hp - data.currenHp) / hp)
    // With 400 of 1000 hit points left, `param4` 200 and `skillPar` 1, this gives 0.6 * 200 = 120,
    // or 100 if `param5[0]` is 100.
    this.#amount = Math.min(
      (param5[0] as number | undefined) ?? Number.POSITIVE_INFINITY,
      round(round(lost * value) * this.skillPar),
    )
    changeAttrib(data.getAttribMeta(attribute), mode, this.#amount)
  }

  protected override onDestroy(): void {
    this.#revert()
  }

  #revert(): void {
    const { param1: attribute, param3: mode } = this.config
    changeAttrib(this.owner.data.getAttribMeta(attribute), mode, -this.#amount)
    this.#amount = 0
  }
}
