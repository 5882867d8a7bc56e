import { ChapterType } from "../../../../battle/enums"
import { DuelFlow } from "./DuelFlow"

/** Logic frames per second. */
const RATE = 30
/** Maximum number of frames to catch up with. */
const MAX_FRAMES = 3600

/** A duel in the war between realms. It returns to the war map, not to the main chapter. */
export class CrossWarFlow extends DuelFlow {
  override onStart(): void {
    const { battle } = this
    const { passTime, chapterType } = battle.data
    if (chapterType !== ChapterType.CrossWarPvp || passTime <= 0) super.onStart()
    else battle.skip(Math.min(Math.ceil((passTime + 1) * RATE), MAX_FRAMES))
  }

  override finish(result: number, timeout: boolean): void {
    // Without a war map, as in the simulator, the main chapter continues.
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
