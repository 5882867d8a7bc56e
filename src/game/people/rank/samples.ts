import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = {
  RankView: [],
  RankActView: [],
  RankTipView: [],
  RankJoinServerView: [1036],
}

/** Gives the player, and a guild, a rank in all lists. In the last realm, no strong heroes of other samples are ranked. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  update(player.saved, { server_id: 4, serv_name: "Inkwell Heights" })
  player.world.command(player, "guild Origami")
}
