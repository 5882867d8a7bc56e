import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** More damage by skills, or by summoned units: always, or only on those with few hit points left. */
export class BuffDamageAdd extends Buff {
  override calDamage(damage: number, { data }: Unit): number {
    const { param1: kind, param2: threshold } = this.config
    if (kind > 1) return 0
    if (kind === 1 && round(data.currenHp / data.getAttrib(AttribDefine.hp)) > round(threshold / 10000)) return 0
    return roundInt(damage * this.skillPar)
  }
}
