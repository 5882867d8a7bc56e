/*
 * Deals a single hit when the buff begins. The plain damage of the caster against the owner is
 * scaled by the caster's `att_dam` and the skill's value fact, then adjusted by `bossHurt` and
 * `calHurt`.
 */
import { FixMath } from "../../base/FixMath"
import { AttribDefine, SkillFact } from "../../config/contract/attributes"
import { bossHurt, calHurt, plainHurt } from "../attr/HurtUtil"
import { BattleFlag, HealthType } from "../enums"
import { Buff } from "./Buff"

const { round } = FixMath

/** Damage that only invincibility prevents. */
export class BuffBleed extends Buff {
  protected override onBegin(): void {
    const { runner, cast, owner } = this
    if (runner.battleMain.battleFlag & BattleFlag.NOT_HURT) return
    let damage = round(plainHurt(cast, owner) * cast.data.getAttrib(AttribDefine.att_dam))
    damage = round(damage * runner.getFact(this.skillPar, SkillFact.value))
    // `calHurt` takes the owner first, whereas `bossHurt` and `plainHurt` take the caster first.
    damage = calHurt(bossHurt(damage, cast, owner), owner, cast)
    runner.healthTarget(owner, damage, HealthType.Hurt_Bleed)
  }
}
