import { SkillHandleBase } from "./SkillHandleBase"

/** An active skill with an animation. It takes effect at each action mark. */
export class SkillHandleBossEffect extends SkillHandleBase {
  #hasActed = false

  beginRun(): void {
    const { runner } = this
    runner.changeModeAction(true, runner.useSkill.config.anim || "skill1")
    runner.nextTriggerAction(() => this.triggerAction())
  }

  /** A skill that was interrupted before its first action mark charges again. */
  override onInterrupt(): void {
    if (!this.#hasActed) this.runner.resetPower()
  }

  triggerAction(): void {
    this.#hasActed = true
    this.execBeginAction()
    this.reactToUse(false)
  }
}
