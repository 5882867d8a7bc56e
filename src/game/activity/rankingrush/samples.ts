/*
 * Provides arguments for opening the views, and a player in whose world four races have just
 * started. The race screens have functions here, so activity info is looked up when they are
 * called, not on import.
 */
import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  RankingRushView: [],
  RankingRushMainView: () => [ISN("ActivityDataCache").GetActivityInfo(7)],
  RankingRushMainView_2: () => [ISN("ActivityDataCache").GetActivityInfo(10)],
  RankingRushStoreView: [],
}

export function prepare(player: Player): void {
  for (const race of [
    ActivityType.RankRush_1,
    ActivityType.RankRush_2,
    ActivityType.RankRush_5,
    ActivityType.RankRush_7,
  ])
    startNow(player.world, race, 5)
  // Medals, the coin of `RankingRushStoreView`.
  player.saved.goods[11] = 240
}
