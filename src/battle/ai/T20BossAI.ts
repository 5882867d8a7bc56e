import { BattleFlag } from "../enums"
import { BossAI } from "./BossAI"

/** AI of the guild's team boss. If the server runs the fight, it also chooses the boss's skills. */
export class T20BossAI extends BossAI {
  override startSkill(): void {
    if (!(this.cast.battleMain.battleFlag & BattleFlag.NOT_HURT)) super.startSkill()
  }
}
