import type { Player } from "../../../../world/Player"

export const samples = { AdventureTitleView: [], AdventureTitleInfoView: [], AdventureTitleUpgradeView: [] }

/** A rank with a finished task and a claimed one. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  Object.assign(player.data("adventureTitle"), { rank: 3, received: [8] })
}
