import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

/** The rare one is last: there is a pause before it. */
const prizes = [11001, 11002, 11012, 11044, 11003, 11001, 11012, 11003, 11002, 11047]

export const samples = {
  // A tab of the shop.
  DrawMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 51),
  DrawResultView: [prizes.map(gtid => ({ gtid, num: 1, type: 0 })), 1, { 11047: true }],
  PoolInfoView: [1, 3],
}

export function prepare(player: Player): void {
  update(player.saved.goods, { 2: 3480, 3: 1_000_000, 1012: 24, 1013: 4 })
  player.data("draw").counts = { 1: 150, 2: 20 }
}
