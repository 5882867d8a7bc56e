/*
 * Supplies example arguments for the choice views and a matching player state: a started event and
 * a saved choice for bundle 12002.
 */
import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  // Passes no saved choices and starts at place 2.
  PayOptionalDetailView: () => [configCustom_mall.getDataByKey(12002)!.custom_reward, 12002, [], 2],
  PayOptionalSelectView: [12001],
}

export function prepare(player: Player): void {
  startNow(player.world, ActivityType.OptionGift, 5)
  player.data("payment").choices[12002] = [{ k: 1, v: 1012 }]
}
