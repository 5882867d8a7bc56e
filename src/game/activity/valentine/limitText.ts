import { Texts } from "../../../../build/generated/texts"
import type { Bundle } from "../../trade/payment/PayDefine"
import { timesLeft } from "../common/EventPacksView"

/** Returns the remaining purchases of a bundle, such as "Total: 2/3". Empty if it is unlimited. */
export function limitText(bundle: Bundle): string {
  const { price, buy_times } = bundle
  if (!price || !buy_times) return timesLeft(bundle)
  return `${GetLanguage(Texts.BoughtInAll)}${buy_times - ISN("PayDataCache").timesBought(bundle)}/${buy_times}`
}
