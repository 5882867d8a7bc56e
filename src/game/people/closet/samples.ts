import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  PlayerClosetView: [],
  PlayerSkinGetView: [10, true],
  PlayerSkinLookView: [110_011, true],
  // In travelling clothes, because a dress covers the look of the calling.
  PlayerStyleView: () => {
    roleControl.send_3_17(9)
    return []
  },
}

/** Gives the hero some items to choose from. */
export function prepare(player: Player): void {
  dress(player)
  // A mask would hide the face.
  for (const piece of player.data("equip").pieces) if (piece.location === 3) piece.location = 0
  player.saved.goods[3] = 3_000_000
  update(player.data("looks"), { owned: { 8: 1, 9: 1, 10: 1, 2: 1 }, worn: { 1: 8, 2: 10 } })
  update(player.data("role"), { job: 1002, style: 1002, jobTimes: 1 })
  for (const line of ["title 1", "title 2 200000", "frame 2", "bubble 2 5000"]) player.world.command(player, line)
}
