import { Buff } from "./Buff"

/** Adds a reaction to the owner: an effect or a skill that runs on an event. */
export class BuffSkillEffect extends Buff {
  protected override onBegin(): void {
    const { param1: id, param2: event, param3: limit, param4: useType, param5: skillIds } = this.config
    this.runner.pushRun()
    this.owner.skillctr.addSkillEffect(id, this.runner, event, limit, useType, skillIds as readonly number[])
  }

  protected override onDestroy(): void {
    this.runner.popRun()
    this.owner.skillctr.removeSkillEffect(this.config.param1)
  }
}
