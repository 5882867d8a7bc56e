import type { SkillEffectTask } from "./SkillEffectTask"
import { SkillHandleBase } from "./SkillHandleBase"

/** A passive skill with buffs and effects that stay on the unit for the whole fight. */
export class SkillHandlePassive extends SkillHandleBase {
  /** Effects that follow the unit. */
  private readonly ptaskList: SkillEffectTask[] = []

  beginRun(): void {
    const { runner } = this
    const { cast } = runner
    this.addLastingBuffs()
    for (const effectId of runner.useSkill.config.skillEffect1) {
      const task = this.addTask(effectId, cast.position, runner)
      if (!task) continue
      this.execSkillEffect(cast, task)
      if (task.totalTime === 0) continue
      task.totalTime = -1
      this.ptaskList.push(task)
    }
  }

  override onUpdate(dt: number): void {
    const { position } = this.runner.cast
    for (const task of this.ptaskList) task.pos.set(position)
    super.onUpdate(dt)
  }

  override destroy(): void {
    super.destroy()
    this.ptaskList.length = 0
  }
}
