import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivitySakuraView: [],
  ActivitySakuraPopView: [],
  ActivitySakuraTaskView: [5002],
  ActivitySakuraTurnView: [],
  ActivitySakuraGiftView: [5002],
  ActivitySakuraPassView: [],
  ActivitySakuraPassBuyView: [5005, 2],
  ActivitySakuraPassUseView: [1913],
  ActivitySakuraRankView: [5005],
  ActivitySakuraFindView: [],
  ActivitySakuraStoreView: [5001],
  ActivitySakuraGameMainView: () => {
    // Otherwise the guide opens.
    ISN("ActivitySakuraDataCache").markListOpened()
    return []
  },
  ActivitySakuraGameView: () => {
    ISN("ActivitySakuraDataCache").playedLevel = 4
    return []
  },
  ActivitySakuraGameConfirmView: [2],
  ActivitySakuraGameGuideView: [],
  ActivitySakuraGameResultView: [],
}

/** Sets the event to its fourth day, with two solved puzzles. */
export function prepare(player: Player): void {
  if (!openEdition(player.world, ActivityType.Sakura)) startNow(player.world, ActivityType.Sakura, 11)
  player.world.command(player, "lamps 4")
  player.edition("finds", 5003).found = [500301]
  update(player.saved.goods, { 1911: 12, 1912: 640, 1913: 14 })
}
