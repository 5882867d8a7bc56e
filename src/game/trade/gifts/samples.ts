import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {}

export function prepare(player: Player): void {
  player.saved.goods[3] = 1_000_000
  for (const event of [2001, 4002]) startNow(player.world, event, 5)
  player.data("payment").bundles = { 19002: { bought: 1, isPast: true }, 19003: { bought: 1 }, 19011: { bought: 1 } }
  player.data("privilege").cards = { 1: { until: player.world.midnight(12) - 1, isFetched: false } }
}
