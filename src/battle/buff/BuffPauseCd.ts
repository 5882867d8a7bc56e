import { type Skill, SkillState } from "../skill/Skill"
import { Buff } from "./Buff"

/** Stops up to `param1` of the owner's skills from charging. */
export class BuffPauseCd extends Buff {
  readonly #paused: Skill[] = []

  protected override onBegin(): void {
    const skills = this.owner.data.skillList ?? []
    if (skills.length === 0) return
    const { battleMain } = this.runner
    if (battleMain.printLogFlag) battleMain.printLogDebug(`暂停CD长度: ${skills.length}`)
    for (const skill of skills) {
      if (this.#paused.length >= this.config.param1) return
      // The result is unused, but the call advances the random stream, on which the rest of the fight depends.
      battleMain.random.randomInt(0, skills.length)
      if (skill.state === SkillState.Ready || skill.state === SkillState.Releasing) continue
      skill.state = SkillState.Paused
      this.#paused.push(skill)
    }
  }

  protected override onDestroy(): void {
    for (const skill of this.#paused) if (skill.state === SkillState.Paused) skill.checkState()
    this.#paused.length = 0
  }
}
