import type { Player } from "../../../../../world/Player"
import { update } from "../../../../base/update"
import { prepare as fill } from "../samples"

export const samples = { MarryClosetView: [] }

/** A hero in travelling clothes, because a dress covers the look of the calling. */
export function prepare(player: Player): void {
  fill(player)
  update(player.data("looks"), { worn: { 1: 8, 2: 9 } })
}
