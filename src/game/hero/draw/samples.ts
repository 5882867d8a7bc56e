import type { Player } from "../../../../world/Player"

const prizes = [11001, 11002, 11012, 11044, 11047, 11003, 11059, 11004, 11022, 11060]

export const samples = {
  // A tab of the shop.
  DrawMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 51),
  DrawResultView: [prizes.map(gtid => ({ gtid, num: 1, type: 0 })), 1, { 11044: true, 11059: true }],
  PoolInfoView: [1, 3],
}

export function prepare(player: Player): void {
  Object.assign(player.saved.goods, { 2: 3480, 3: 1_000_000, 1012: 24, 1013: 4 })
  player.data("draw").counts = { 1: 150, 2: 20 }
}
