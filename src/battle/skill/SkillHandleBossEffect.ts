import { SkillHandleBase } from "./SkillHandleBase"

/** An active skill that the unit stops for: it takes effect at each action mark of its animation. */
export class SkillHandleBossEffect extends SkillHandleBase {
  #hasActed = false

  beginRun(): void {
    const { runner } = this
    runner.changeModeAction(true, runner.useSkill.config.anim || "skill1")
    runner.nextTriggerAction(() => this.triggerAction())
  }

  /** Whoever was kept from it gathers strength anew. What has begun goes on. */
  override onInterrupt(): void {
    if (!this.#hasActed) this.runner.resetPower()
  }

  triggerAction(): void {
    this.#hasActed = true
    this.execBeginAction()
    this.reactToUse(false)
  }
}
