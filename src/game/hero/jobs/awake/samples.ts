import type { Player } from "../../../../../world/Player"
import { update } from "../../../../base/update"

export const samples = {
  // A page of the hero's view.
  RoleAwakeView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(1, 16),
  RoleAwakeItemView: [],
  JobSelectView_3: [],
}

/** A hero after five transfers, with three awakened imprints. */
export function prepare(player: Player): void {
  update(player.saved.goods, { 3: 17_700_000, 1023: 2, 1024: 70 })
  update(player.data("role"), { job: 1411, style: 1411, jobTimes: 5 })
  player.data("jobs").imprints = { 10001: 4, 10002: 3, 10003: 1 }
}
