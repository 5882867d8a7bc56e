import { update } from "../../base/update"
import { Skill } from "./Skill"
import { SkillHandleBase } from "./SkillHandleBase"

/** Seconds until the first skill is picked. */
const FIRST_PICK = 2

/** A passive skill that makes the unit use a random active skill at an interval, at no charge. */
export class SkillHandleRandomSkill extends SkillHandleBase {
  beginRun(): void {
    const { releaseTime, releaseInterval } = this.runner.useSkill.config
    if (releaseTime <= 0) return
    const id = this.addTimer(FIRST_PICK, -1, () => {
      this.toRandomSkill()
      this.timers!.get(id)!.duration = releaseInterval
    })
  }

  /** Picks any active skill except the first. */
  toRandomSkill(): void {
    const { cast, battleMain } = this.runner
    const skills = cast.data.skillList ?? []
    if (skills.length <= 1) return
    const index = battleMain.random.randomInt(1, skills.length)
    if (battleMain.printLogFlag) battleMain.printLogDebug(`随机技能: index: ${index}`)
    const { config, level, skillDam, damage } = skills[index]!
    const copy = new Skill()
    update(copy, { config, level, skillDam, damage, triggerEffect: false })
    copy.checkState()
    cast.skillToSkill = copy
  }
}
