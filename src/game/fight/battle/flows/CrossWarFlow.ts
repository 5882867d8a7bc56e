import { ChapterType } from "../../../../battle/enums"
import { DuelFlow } from "./DuelFlow"

/** Logic frames a second, and the most that are made up for. */
const [RATE, MOST] = [30, 3600]

/** A duel on the open field between realms. The map comes back after it, not the road. */
export class CrossWarFlow extends DuelFlow {
  override onStart(): void {
    const { battle } = this
    const { passTime, chapterType } = battle.data
    if (chapterType !== ChapterType.CrossWarPvp || passTime <= 0) super.onStart()
    else battle.skip(Math.min(Math.ceil((passTime + 1) * RATE), MOST))
  }

  override finish(result: number, timeout: boolean): void {
    // Without a map to go back to, such as in the simulator, the road goes on.
    const war = ISN("CrossWarSceneDataCache").currenSceneType && ISN("CrossWarSceneControl")
    if (!war) {
      super.finish(result, timeout)
      return
    }
    const { battle } = this
    const { chapterId = 0, chapterType, source, playerList } = battle.data
    battle.stopChapter()
    battle.toResult(chapterId, chapterType, result, timeout, source)
    chapterDataCache.leave(chapterType)
    // A monster has no role.
    const winner = result === 0 ? battle.roleId : playerList.get(2)?.units[0]?.roleId
    war.reqBattleResult(chapterType, winner ?? 0)
  }
}
