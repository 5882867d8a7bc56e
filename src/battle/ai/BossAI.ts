import { TargetSkill } from "../skill/TargetSkill"
import { IAIHandle } from "./IAIHandle"

/** Casts one skill at a time, in the Skill state: the boss does nothing else meanwhile. */
export class BossAI extends IAIHandle {
  startSkill(): void {
    const skill = this.skills.find(s => this.canUse(s))
    if (skill) this.cast.wantSkill = TargetSkill.toSkill(skill, TargetSkill.TP_AutoFind)
  }
}
