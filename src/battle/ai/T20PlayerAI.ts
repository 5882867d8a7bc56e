import { BattleFlag } from "../enums"
import { IAIHandle } from "./IAIHandle"

/** How far players of a fight of many look for an enemy before they cast, whatever the skill. */
const CAST_RANGE = 1000

/** One of many players against a boss. */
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
