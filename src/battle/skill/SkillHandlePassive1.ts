import { FixMath } from "../../base/FixMath"
import { SkillHandleBase } from "./SkillHandleBase"

/** A passive skill that runs its stages at an interval, such as an artifact's. */
export class SkillHandlePassive1 extends SkillHandleBase {
  beginRun(): void {
    const { releaseTime, releaseInterval, immediate_time } = this.runner.useSkill.config
    this.addLastingBuffs()
    if (immediate_time > 0) this.addTimer(FixMath.round(immediate_time / 1000), 1, () => this.execStages())
    if (releaseTime > 0) this._timerId = this.addTimer(releaseInterval, -1, () => this.execStages())
  }
}
