import { IAIHandle } from "./IAIHandle"

/** AI of pets and common monsters: casts every skill as soon as it is ready. */
export class CommonAI extends IAIHandle {
  startSkill(): void {
    for (const skill of this.skills) if (this.canUse(skill)) this.cast.addUnlimitSkill(skill)
  }
}
