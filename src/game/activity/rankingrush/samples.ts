import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {
  RankingRushView: [],
  RankingRushMainView: () => [ISN("ActivityDataCache").GetActivityInfo(7)],
  RankingRushMainView_2: () => [ISN("ActivityDataCache").GetActivityInfo(10)],
  RankingRushStoreView: [],
}

export function prepare(player: Player): void {
  for (const race of [6, 7, 10, 12]) startNow(player.world, race, 5)
  player.saved.goods[11] = 240
}
