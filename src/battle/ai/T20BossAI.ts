import { BattleFlag } from "../enums"
import { BossAI } from "./BossAI"

/** The guild's boss. Where the server tells the fight, it also tells the boss's skills. */
export class T20BossAI extends BossAI {
  override startSkill(): void {
    if (!(this.cast.battleMain.battleFlag & BattleFlag.NOT_HURT)) super.startSkill()
  }
}
