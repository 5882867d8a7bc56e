import type { ChapterTeam3 } from "../../../../battle/chapter/ChapterTeam3"
import { FightFlow } from "./FightFlow"

const [RATE, MOST] = [30, 5400]

/** Three players hold the gate, each on their own screen; whoever comes late sees what happened meanwhile as done. */
export class Team3Flow extends FightFlow {
  override onStart(): void {
    super.onStart()
    const { battle } = this
    const { passTime } = battle.data
    if (passTime > 0) battle.skip(Math.min(Math.ceil(((passTime + 1000) * RATE) / 1000), MOST))
  }

  /** The others go on without the player. What is decided already counts, and the server's answer shows it. */
  override leave(): void {
    if (this.isDecided) {
      super.leave()
      return
    }
    ISN("TeamControl").reqTeamExit()
    super.leave()
    uiMgr.openView("DungeonDefeatView")
  }

  protected override report(result: number): void {
    ISN("TeamControl").reqTeamResult(result, (this.battle.chapter as ChapterTeam3).defence)
  }
}
