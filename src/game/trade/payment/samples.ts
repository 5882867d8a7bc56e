/*
 * Supplies a sample value for `CashTipView` and a player prepared by the equipment samples, with
 * goods added.
 */
import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = { CashTipView: () => [10202] }

export function prepare(player: Player): void {
  dress(player)
  // Comes after `dress`, so this amount stands whatever that setup stored under 999.
  player.saved.goods[999] = 2500
}
