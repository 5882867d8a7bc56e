/*
 * Provides sample openings of the shop's views and a player state to show in them. The entries are
 * either functions that jump to a tab of the main screen or lists of arguments, such as the URL
 * and the bundle id for `RechargeQRCodeView`.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as dress } from "../../hero/equip/samples"

/** A small QR code. */
const code =
  "iVBORw0KGgoAAAANSUhEUgAAAH4AAAB+AQAAAADKWJglAAAAsElEQVR42r2VQQ6FMAhESTgAR+rVe6QegIQ/QNX41x1J7eK5oI5PFMkauHTJU6eBRsQaWIo9ggUW1nBJUP2JAA2/ALUTwRVh/Gd6ErQOGvPtx2EQVZ0iyjlArEE2d6OBShEPl/nZJAFIDdovSrItB1gq4FJ3eKDsfp2DALYF1oLf0h0GrTZANRfngP5MS4cJHYQEetjY1D3bmED2TgW6ZxsNVIS+Z9p0Drh/0S0gB/wAD7eo9LtcHCwAAAAASUVORK5CYII="

export const samples = {
  ShopMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 51),
  PayGiftView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 52),
  PayLimitView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 53),
  PayGemView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 54),
  PayCashTabSubView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(5, 55),
  PayCashView: [2],
  RechargeQRCodeView: [`data:image/png;base64,${code}`, 10202],
}

export function prepare(player: Player): void {
  dress(player)
  update(player.saved.goods, { 2: 3480, 3: 1_000_000, 999: 2500 })
  // Replaces the whole record of bundles, so earlier purchases are gone. 10301 is both bought and
  // claimed, the others are only bought.
  player.data("payment").bundles = { 101: { bought: 1 }, 10202: { bought: 1 }, 10301: { bought: 1, isClaimed: true } }
}
