import { SkillState } from "../skill/Skill"
import { Buff } from "./Buff"

/** Makes random skills of the owner ready. A skill in use becomes ready when the use ends. */
export class BuffResetCd extends Buff {
  protected override onBegin(): void {
    const skills = this.owner.data.skillList ?? []
    const { random } = this.runner.battleMain
    const picks = Math.min(skills.length, this.config.param1)
    for (let i = 0; i < picks; i++) {
      const skill = skills[random.randomInt(0, skills.length)]!
      if (skill.state === SkillState.Releasing) {
        skill.resetCd = true
      } else {
        skill.currenPower = skill.config.maxPower
        skill.state = SkillState.Ready
      }
    }
  }
}
