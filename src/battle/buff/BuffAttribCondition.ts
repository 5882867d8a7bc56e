import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
import { Buff } from "./Buff"
import { changeAttrib } from "./BuffAttrib"

const { round, roundInt } = FixMath

/** Changes an attribute the more, the more hit points the carrier has lost. */
export class BuffAttribCondition extends Buff {
  #amount = 0

  /** Asked before the hits of a frame are settled. */
  override updateAttrib(): void {
    const { data } = this.owner
    const { param1: attribute, param2: kind, param3: how, param4: value, param5 } = this.config
    this.#takeOff()
    if (kind !== 0) return
    const hp = data.getAttrib(AttribDefine.hp)
    const lost = round(roundInt(hp - data.currenHp) / hp)
    this.#amount = Math.min(
      (param5[0] as number | undefined) ?? Number.POSITIVE_INFINITY,
      round(round(lost * value) * this.skillPar),
    )
    changeAttrib(data.getAttribMeta(attribute), how, this.#amount)
  }

  protected override onDestroy(): void {
    this.#takeOff()
  }

  #takeOff(): void {
    const { param1: attribute, param3: how } = this.config
    changeAttrib(this.owner.data.getAttribMeta(attribute), how, -this.#amount)
    this.#amount = 0
  }
}
