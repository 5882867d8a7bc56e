import { FixMath } from "../../base/FixMath"
import { freeBuffList } from "../buff/BuffCtr"
import { BuffGroupType, StateTrigerType } from "../enums"
import { SkillHandleBase } from "./SkillHandleBase"

const { roundInt } = FixMath

/** An active skill without an animation. It takes effect immediately. */
export class SkillHandleEffect extends SkillHandleBase {
  beginRun(): void {
    const { runner } = this
    const { cast, useSkill } = runner
    cast.hurtNumCount++
    this.execBeginAction()
    if (useSkill.triggerEffect) this.reactToUse(true)
    this.#raiseDamage()
    if (useSkill.triggerEffect) cast.buffCtr.triggerState(StateTrigerType.Skill_Effect)
    runner.interrupt()
  }

  /** Raises the skill's damage bonus by the caster's `use_skill_add` buffs, up to their limits. */
  #raiseDamage(): void {
    const { cast, useSkill } = this.runner
    const buffs = cast.buffCtr.getBuffByType(BuffGroupType.USE_SKILL_ADD)
    for (const { config } of buffs) {
      const { param1: step, param2: limit, param5: skillIds } = config
      if (useSkill.damage > limit || !skillIds.includes(useSkill.config.id)) continue
      useSkill.damage = Math.min(roundInt(useSkill.damage + step), limit)
    }
    freeBuffList(buffs)
  }
}
