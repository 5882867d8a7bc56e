import type { Player } from "../../../../world/Player"

export const samples = { AdventureTitleView: [], AdventureTitleInfoView: [], AdventureTitleUpgradeView: [] }

/** One task is done, one paid for. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  Object.assign(player.data("adventureTitle"), { rank: 3, received: [8] })
}
