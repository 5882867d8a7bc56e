import { SkillHandleBase } from "./SkillHandleBase"

/** An active skill that the unit stops for: it takes effect at each action mark of its animation. */
export class SkillHandleBossEffect extends SkillHandleBase {
  beginRun(): void {
    const { runner } = this
    runner.changeModeAction(true, runner.useSkill.config.anim || "skill1")
    runner.nextTriggerAction(() => this.triggerAction())
  }

  triggerAction(): void {
    this.execBeginAction()
    this.reactToUse(false)
  }
}
