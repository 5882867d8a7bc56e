import { FixMath } from "../../base/FixMath"
import { freeBuffList } from "../buff/BuffCtr"
import { BuffGroupType, StateTrigerType } from "../enums"
import { SkillHandleBase } from "./SkillHandleBase"

const { roundInt } = FixMath

/** An active skill without an animation of its own: it takes effect at once. */
export class SkillHandleEffect extends SkillHandleBase {
  beginRun(): void {
    const { runner } = this
    const { cast, useSkill } = runner
    cast.hurtNumCount++
    this.execBeginAction()
    if (useSkill.triggerEffect) this.reactToUse(true)
    this.#grow()
    if (useSkill.triggerEffect) cast.buffCtr.triggerState(StateTrigerType.Skill_Effect)
    runner.interrupt()
  }

  /** Some buffs make a skill stronger with each use, up to a limit. */
  #grow(): void {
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
