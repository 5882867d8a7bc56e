import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = { SevenLoginView: [] }

/** Four login days, of which two are claimed. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  update(player.data("loginDays"), { days: 4, paid: [1, 2] })
}
