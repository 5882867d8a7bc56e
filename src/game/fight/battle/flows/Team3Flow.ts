import type { ChapterTeam3 } from "../../../../battle/chapter/ChapterTeam3"
import { FightFlow } from "./FightFlow"

/** Logic frames per second. */
const RATE = 30
/** Maximum number of frames to catch up with. */
const MAX_FRAMES = 5400

/** Three players defend a gate. Each client calculates the fight, and a client that joins late catches up first. */
export class Team3Flow extends FightFlow {
  override onStart(): void {
    super.onStart()
    const { battle } = this
    const { passTime } = battle.data
    if (passTime > 0) battle.skip(Math.min(Math.ceil(((passTime + 1000) * RATE) / 1000), MAX_FRAMES))
  }

  /** Leaves the team. If the fight is already decided, its result still counts. */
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
