/*
 * Supplies sample open arguments for the fund views and a player with fund 1 partly claimed.
 */
import type { Player } from "../../../../world/Player"

export const samples = { FundView: [1], FundBuyView: [1] }

export function prepare(player: Player): void {
  player.saved.goods[999] = 2500
  player.saved.goods[3] = 60_000
  player.data("fund")[1] = { bought: [1, 3], claimed: { 1: [1, 2], 2: [], 3: [1] } }
}
