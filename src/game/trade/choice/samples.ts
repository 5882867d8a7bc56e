import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {
  PayOptionalDetailView: () => [configCustom_mall.getDataByKey(12002)!.custom_reward, 12002, [], 2],
  PayOptionalSelectView: [12001],
}

export function prepare(player: Player): void {
  startNow(player.world, 2001, 5)
  player.data("payment").choices[12002] = [{ k: 1, v: 1012 }]
}
