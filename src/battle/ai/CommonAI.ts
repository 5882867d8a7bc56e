import { IAIHandle } from "./IAIHandle"

/** Pets and common monsters: every skill as soon as it is ready. */
export class CommonAI extends IAIHandle {
  startSkill(): void {
    for (const skill of this.skills) if (this.canUse(skill)) this.cast.addUnlimitSkill(skill)
  }
}
