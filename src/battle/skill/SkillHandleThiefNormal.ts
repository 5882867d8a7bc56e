import { SkillHandleBase } from "./SkillHandleBase"

/** An attack animation without damage. */
export class SkillHandleThiefNormal extends SkillHandleBase {
  beginRun(): void {
    this.runner.changeModeAction(true, "skill1")
  }
}
