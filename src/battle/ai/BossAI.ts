import { TargetSkill } from "../skill/TargetSkill"
import { IAIHandle } from "./IAIHandle"

/** A boss: one skill at a time, for which it stops whatever else it does. */
export class BossAI extends IAIHandle {
  startSkill(): void {
    const skill = this.skills.find(s => this.canUse(s))
    if (skill) this.cast.wantSkill = TargetSkill.toSkill(skill, TargetSkill.TP_AutoFind)
  }
}
