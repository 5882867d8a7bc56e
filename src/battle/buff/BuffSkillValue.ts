/*
 * Applies one hit or one heal of a skill at the moment the buff begins. The row picks a base
 * amount, and the flags decide whether it heals. Damage based on hit points goes through
 * `boundHurt` straight to the runner, while the rest passes through `#hurt`, which adds critical
 * hits, bonuses and resistance. The runner applies each amount, and the caster's crit reactions
 * and life steal follow from the finished damage.
 */
import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine, SkillFact } from "../../config/contract/attributes"
import { bossHurt, calHurt, checkSkillCirt, skillHpsteal } from "../attr/HurtUtil"
import { BattleFlag, BuffGroupType, EffectTriggerType, HealthType, StateTrigerType } from "../enums"
import { Buff } from "./Buff"
import { freeBuffList } from "./BuffCtr"
import { baseValue, boundHurt } from "./buffValues"

const { round, roundInt } = FixMath

/** Bits of `param1`. */
const HEAL = 1
const FROM_OWNER = 8

/** Bits of `param4`. */
const NO_CRIT = 1
const NO_EXTRA = 2

/** Exponent that reduces high critical damage. */
const CRIT_EXPONENT = 0.98

/** Deals the damage or healing of a skill. */
export class BuffSkillValue extends Buff {
  protected override onBegin(): void {
    const { runner, owner } = this
    // This flag stops healing too, because it is tested before the kinds are told apart.
    if (runner.battleMain.battleFlag & BattleFlag.NOT_HURT) return
    const { param1: flags, param2: kind, param3: attribute } = this.config
    const base = this.#base(kind, attribute, (flags & FROM_OWNER) !== 0)
    if (flags & HEAL) {
      runner.healthTarget(owner, roundInt(base * this.skillPar), HealthType.Treat)
    } else if (kind === 2 || kind === 3 || (kind === 0 && attribute === AttribDefine.hp)) {
      // Limited damage skips critical hits, bonuses and skill resistance.
      runner.healthTarget(owner, boundHurt(this, roundInt(base * this.skillPar)), HealthType.Hurt)
    } else {
      this.#hurt(base)
    }
  }

  #base(kind: number, attribute: number, fromOwner: boolean): number {
    if (kind !== 4) return baseValue(this, kind, attribute, fromOwner)
    const { cast, owner } = this
    // The floor of 1 keeps a hit positive when defence exceeds attack: 1100 against 100 gives
    // 1000, 100 against 1100 gives 1.
    const hurt = Math.max(round(cast.data.getAttrib(AttribDefine.att) - owner.data.getAttrib(AttribDefine.def)), 1)
    return roundInt(hurt * cast.data.getAttrib(AttribDefine.att_dam))
  }

  #hurt(base: number): void {
    const { runner, cast, owner } = this
    const { damage: skillBonus, counterDamage } = runner.useSkill
    const ignored = this.config.param4 || 0
    const value = round(base * runner.getFact(this.skillPar, SkillFact.value))
    // Taken from the value before extra and critical factors, so a crit doesn't multiply the
    // bonus. The later factors do apply to it.
    const bonus = this.#bonus(value)
    const extra = ignored & NO_EXTRA ? 1 : cast.data.getAttrib(AttribDefine.skill_dam_extra)
    let damage = roundInt(value * extra)
    const isCrit = !(ignored & NO_CRIT) && checkSkillCirt(cast)
    if (isCrit) {
      damage = roundInt(damage * round(1 + cast.data.getAttrib(AttribDefine.skill_crit_dam)))
      // With 50 % critical damage a hit of 10000 becomes 15000 and then 12375.
      damage = roundInt(damage ** CRIT_EXPONENT)
    }
    damage = roundInt(bossHurt(damage, cast, owner) + bonus)
    damage = roundInt(damage * round(1 + round(skillBonus / WHOLE)))
    damage = roundInt(damage * counterDamage)
    // Resistance above 1 gives 0 here, as a negative factor would turn the sign of the damage.
    const resisted = Math.max(0, round(1 - owner.data.getAttrib(AttribDefine.skill_resist)))
    damage = calHurt(roundInt(damage * resisted), owner, cast)

    runner.healthTarget(owner, damage, isCrit ? HealthType.Hurt_Crit : HealthType.Hurt)
    if (isCrit) {
      cast.buffCtr.triggerState(StateTrigerType.Skill_Crit)
      cast.skillctr.react(EffectTriggerType.SKILL_CRIT, owner.position, owner, runner)
    }
    const steal = skillHpsteal(cast, owner, damage)
    if (steal > 0) runner.healthTarget(cast, steal, HealthType.Skill_Hpsteal)
  }

  /** Returns the damage that the caster's `skill_damage_add` buffs add. */
  #bonus(value: number): number {
    const buffs = this.cast.buffCtr.getBuffByType(BuffGroupType.SKILL_DAMAGE_ADD)
    let bonus = 0
    for (const buff of buffs) bonus = roundInt(bonus + buff.calDamage(value, this.owner))
    // Handed back only after the loop, since `buffs` must not be read afterwards.
    freeBuffList(buffs)
    return bonus
  }
}
