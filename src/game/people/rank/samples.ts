import type { Player } from "../../../../world/Player"

export const samples = {
  RankView: [],
  RankActView: [],
  RankTipView: [],
  RankJoinServerView: [1036],
}

/** Somebody who has a place everywhere. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  player.saved.level = 40
}
