/*
 * Supplies arguments with which each view of the festival can be opened, and a player whose saved
 * state gives the views something to show. An entry in `samples` is either the argument list
 * itself or a function that first changes state and then returns the list. `prepare` works on the
 * player in the world, while those functions work on the client's data cache.
 */
import { startIfClosed } from "../../../../world/activities"
import { addPassExperience } from "../../../../world/features/pass"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

/** A row of `Wartoken`. */
const LAMP_PASS = 15

export const samples = {
  ActivitySakuraView: [],
  ActivitySakuraPopView: [],
  ActivitySakuraTaskView: [ActivityType.SakuraTurn],
  ActivitySakuraTurnView: [],
  ActivitySakuraGiftView: [ActivityType.SakuraTurn],
  ActivitySakuraPassView: [],
  ActivitySakuraPassBuyView: [ActivityType.SakuraPass, 2],
  ActivitySakuraPassUseView: [1913],
  ActivitySakuraRankView: [ActivityType.SakuraPass],
  ActivitySakuraFindView: [],
  ActivitySakuraStoreView: [ActivityType.Sakura],
  ActivitySakuraGameMainView: () => {
    // Otherwise the guide opens.
    ISN("ActivitySakuraDataCache").markListOpened()
    return []
  },
  ActivitySakuraGameView: () => {
    // The level reaches the view through the data cache, not as an argument, so it is set before
    // the empty list is returned.
    ISN("ActivitySakuraDataCache").playedLevel = 4
    return []
  },
  ActivitySakuraGameConfirmView: [2],
  ActivitySakuraGameGuideView: [],
  ActivitySakuraGameResultView: [],
}

/** Sets the event to its fourth day, with two solved puzzles. */
export function prepare(player: Player): void {
  startIfClosed(player.world, ActivityType.Sakura, 11)
  player.world.command(player, "lamps 4")
  // Replaces the list of finds, so whatever was found before is dropped.
  player.edition("finds", ActivityType.SakuraFind).found = [500301]
  // By `SakuraGoods`, the first three are 12 tickets, 640 coins and 14 pass items.
  update(player.saved.goods, { 1911: 12, 1912: 640, 1913: 14, 999: 1200 })
  addPassExperience(player, LAMP_PASS, 200)
}
