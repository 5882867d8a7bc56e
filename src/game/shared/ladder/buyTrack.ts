import { ItemIdDefine } from "../../../config/contract/goods"
import { owned } from "../prices"

/** Buys a track: calls `askForVouchers` if the player has enough vouchers, else opens the payment. */
export function buyTrack(bundle: number, askForVouchers: () => void): void {
  const { price = 0 } = configPay_mall.getDataByKey(bundle) ?? {}
  if (owned(ItemIdDefine.FakeRechare) >= price) askForVouchers()
  else ISN("PayDataCache").Pay(bundle)
}
