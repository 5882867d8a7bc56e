import { FixMath } from "../../base/FixMath"
import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

/** The carrier takes more from normal hits, by an attribute or by the hit points of whoever strikes. */
export class BuffSkillFragileAdd extends Buff {
  override calDamage(_damage: number, { data }: Unit): number {
    const { param1: kind, param2: attribute } = this.config
    if (kind > 1) return 0
    return FixMath.roundInt((kind === 0 ? data.getAttrib(attribute) : data.currenHp) * this.skillPar)
  }
}
