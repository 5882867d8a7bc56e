/*
 * Provides sample data: a bundle id for `PayPopView`, and a player with goods and offers.
 */
import type { Player } from "../../../../world/Player"

export const samples = { PayPopView: [10511] }

export function prepare(player: Player): void {
  player.saved.goods[3] = 60_000
  const end = player.world.seconds() + 20_000
  // The offers end 20,000, 40,000 and 80,000 seconds from now.
  player.data("payment").offers = { 10501: end, 10502: end + 20_000, 10503: end + 60_000 }
}
