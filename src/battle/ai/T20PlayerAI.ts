import { BattleFlag } from "../enums"
import { IAIHandle } from "./IAIHandle"

/** Distance within which an enemy must be for a cast, in place of the skill's own `autoDis`. */
const CAST_RANGE = 1000

/** AI of players who fight a boss together. */
export class T20PlayerAI extends IAIHandle {
  startSkill(): void {
    const { battleMain } = this.cast
    if (!battleMain.playerAuto) return
    if (battleMain.battleFlag & BattleFlag.LIMIT_SKILL && this.cast !== battleMain.mainCtr?.player) return
    for (const skill of this.skills) {
      if (this.isDelayOver(skill) && this.canUse(skill, CAST_RANGE)) this.cast.addUnlimitSkill(skill)
    }
  }
}
