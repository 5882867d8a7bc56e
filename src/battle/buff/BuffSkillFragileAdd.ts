import { FixMath } from "../../base/FixMath"
import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

/** Adds damage to attacks and counter-attacks on the owner, based on an attribute or the hit points of the attacker. */
export class BuffSkillFragileAdd extends Buff {
  override calDamage(_damage: number, { data }: Unit): number {
    const { param1: kind, param2: attribute } = this.config
    if (kind > 1) return 0
    return FixMath.roundInt((kind === 0 ? data.getAttrib(attribute) : data.currenHp) * this.skillPar)
  }
}
