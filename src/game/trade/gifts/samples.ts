/*
 * Gives a player sample data for the gift views: goods, two activities that start at once, bought
 * bundles and one privilege card that ends just before a midnight.
 */
import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {}

export function prepare(player: Player): void {
  player.saved.goods[3] = 1_000_000
  for (const event of [ActivityType.OptionGift, ActivityType.PiggyBank]) startNow(player.world, event, 5)
  player.data("payment").bundles = { 19002: { bought: 1, isPast: true }, 19003: { bought: 1 }, 19011: { bought: 1 } }
  player.data("privilege").cards = { 1: { until: player.world.midnight(12) - 1, isFetched: false } }
}
