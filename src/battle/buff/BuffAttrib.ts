import { FixMath } from "../../base/FixMath"
import { SkillFact } from "../attr/AttribDefine"
import type { MetaAttrib } from "../attr/MetaAttrib"
import { Buff } from "./Buff"

/** How a buff changes an attribute: 2 by a multiple of it, else by a plain amount. */
export function changeAttrib(attrib: MetaAttrib, how: number, amount: number): void {
  if (amount === 0) return
  if (how === 2) attrib.addMultiples(amount)
  else attrib.addValue(amount)
}

/** Changes an attribute for as long as it lasts. */
export class BuffAttrib extends Buff {
  #amount = 0

  protected override onBegin(): void {
    const { param1: attribute, param2: how, param3: value } = this.config
    this.#amount = FixMath.round(value * this.runner.getFact(this.skillPar, SkillFact.attrib))
    changeAttrib(this.owner.data.getAttribMeta(attribute), how, this.#amount)
  }

  protected override onDestroy(): void {
    const { param1: attribute, param2: how } = this.config
    changeAttrib(this.owner.data.getAttribMeta(attribute), how, -this.#amount)
  }
}
