import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** Adds damage to skills or to summoned units' attacks: always, or only on targets with low hit points. */
export class BuffDamageAdd extends Buff {
  override calDamage(damage: number, { data }: Unit): number {
    const { param1: kind, param2: threshold } = this.config
    if (kind > 1) return 0
    if (kind === 1 && round(data.currenHp / data.getAttrib(AttribDefine.hp)) > round(threshold / WHOLE)) return 0
    return roundInt(damage * this.skillPar)
  }
}
