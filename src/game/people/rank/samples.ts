import type { Player } from "../../../../world/Player"

export const samples = {
  RankView: [],
  RankActView: [],
  RankTipView: [],
  RankJoinServerView: [1036],
}

/** Gives the player, and a guild, a rank in all lists. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  player.saved.level = 40
  player.world.command(player, "guild Origami")
}
