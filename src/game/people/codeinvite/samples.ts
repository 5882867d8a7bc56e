/*
 * Fills a sample player with goods and invite progress, so that the invite code view has something
 * to show.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = { CodeInviteView: [] }

/** Eight players have entered the hero's code. */
export function prepare(player: Player): void {
  // Runs first, so that the values set below win over its own.
  dress(player)
  player.saved.goods[3] = 200_000
  update(player.data("inviteCode"), { invited: 8, claimed: [1, 2, 3, 4] })
}
