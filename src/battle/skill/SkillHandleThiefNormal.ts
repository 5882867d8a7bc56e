import { SkillHandleBase } from "./SkillHandleBase"

/** An attack that is only shown. */
export class SkillHandleThiefNormal extends SkillHandleBase {
  beginRun(): void {
    this.runner.changeModeAction(true, "skill1")
  }
}
