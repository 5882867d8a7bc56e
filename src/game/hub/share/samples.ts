import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = { ShareView: [], ShareActView: [] }

/** Starts the moon festival, which has its own share rewards. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  startNow(player.world, ActivityType.Autumn, 11)
}
