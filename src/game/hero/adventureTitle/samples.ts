import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = { AdventureTitleView: [], AdventureTitleInfoView: [], AdventureTitleUpgradeView: [] }

/** A rank with a finished task and a claimed one. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  update(player.data("adventureTitle"), { rank: 3, received: [8] })
}
