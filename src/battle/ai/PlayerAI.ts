import { IAIHandle } from "./IAIHandle"

/** Casts every ready skill whose start delay has passed, unless the player casts by hand. */
export class PlayerAI extends IAIHandle {
  startSkill(): void {
    if (!this.cast.battleMain.playerAuto) return
    for (const skill of this.skills) {
      if (this.isDelayOver(skill) && this.canUse(skill)) this.cast.addUnlimitSkill(skill)
    }
  }
}
