import type { Player } from "../../../../world/Player"

export const samples = { CashTipView: () => [10202] }

export function prepare(player: Player): void {
  player.saved.goods[999] = 2500
}
