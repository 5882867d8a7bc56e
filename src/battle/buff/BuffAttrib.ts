import { FixMath } from "../../base/FixMath"
import { SkillFact } from "../../config/contract/attributes"
import type { MetaAttrib } from "../attr/MetaAttrib"
import { Buff } from "./Buff"

/** Changes an attribute. With `mode` 2 the amount is added to its multiplier, else to its value. */
export function changeAttrib(attrib: MetaAttrib, mode: number, amount: number): void {
  if (amount === 0) return
  if (mode === 2) attrib.addMultiples(amount)
  else attrib.addValue(amount)
}

/** Changes an attribute of the owner while the buff lasts. */
export class BuffAttrib extends Buff {
  #amount = 0

  protected override onBegin(): void {
    const { param1: attribute, param2: mode, param3: value } = this.config
    this.#amount = FixMath.round(value * this.runner.getFact(this.skillPar, SkillFact.attrib))
    changeAttrib(this.owner.data.getAttribMeta(attribute), mode, this.#amount)
  }

  protected override onDestroy(): void {
    const { param1: attribute, param2: mode } = this.config
    changeAttrib(this.owner.data.getAttribMeta(attribute), mode, -this.#amount)
  }
}
