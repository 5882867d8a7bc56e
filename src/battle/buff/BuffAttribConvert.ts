import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { Buff } from "./Buff"

const { roundInt } = FixMath

/** Raises an attribute by a share of another attribute or of the owner's hit points. */
export class BuffAttribConvert extends Buff {
  #amount = 0

  protected override onBegin(): void {
    this.#amount = roundInt(this.#source() * this.skillPar)
    this.owner.data.getAttribMeta(this.config.param3).addValue(this.#amount)
  }

  protected override onDestroy(): void {
    this.owner.data.getAttribMeta(this.config.param3).addValue(-this.#amount)
  }

  /** Returns the value to convert. Attributes that aren't fractions (`num_type` 2) give 0. */
  #source(): number {
    const { data } = this.owner
    const { param1: kind, param2: attribute } = this.config
    if (kind === 1) return data.currenHp
    if (kind !== 0) return 0
    const attrib = data.getAttribMeta(attribute)
    return attrib.config.num_type === 2 ? roundInt(WHOLE * attrib.value) : 0
  }
}
