import type { Player } from "../../../../world/Player"

export const samples = {
  ShopMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 51),
  PayGiftView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 52),
  PayLimitView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 53),
  PayGemView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 54),
  PayCashTabSubView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 55),
}

export function prepare(player: Player): void {
  Object.assign(player.saved.goods, { 2: 3480, 3: 1_000_000, 999: 2500 })
  player.data("payment").bundles = { 101: { bought: 1 }, 10202: { bought: 1 }, 10301: { bought: 1, isClaimed: true } }
}
