/*
 * Deals one hit when the buff begins, unless the battle flag forbids damage. Two parts are added
 * and then passed through `boundHurt`.
 */
import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import { BattleFlag, HealthType } from "../enums"
import { Buff } from "./Buff"
import { boundHurt } from "./buffValues"

const { round, roundInt } = FixMath

/** Damage based on the owner's maximum hit points. It increases with the caster's resistance. */
export class BuffSkillHpHurt extends Buff {
  protected override onBegin(): void {
    const { runner, owner, cast } = this
    if (runner.battleMain.battleFlag & BattleFlag.NOT_HURT) return
    const hp = owner.data.getAttrib(AttribDefine.hp)
    const share = round(this.config.param1 / WHOLE)
    // With 10000 hit points, `skillPar` 0.1, `param1` 500 and resistance 0.2, this is 1000 + 10000
    // * 0.05 * 0.2 = 1100.
    const damage = roundInt(hp * this.skillPar) + roundInt(hp * share * cast.data.getAttrib(AttribDefine.resist))
    runner.healthTarget(owner, boundHurt(this, damage), HealthType.Hurt)
  }
}
