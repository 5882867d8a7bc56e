import { Texts } from "../../../../build/generated/texts"
import { coloured } from "../../shared/colours"
import { priceColour } from "../../shared/prices"
import type { Bundle } from "../../trade/payment/PayDefine"
import type { PackRules } from "../../trade/payment/public/PackRow"
import { timesLeft } from "../common/packs"

/** Shows the remaining purchases of bundles, such as "Total: 2/3", also when they are sold out. */
export const limitRules: PackRules = {
  note: limitText,
  soldOut: bundle => (bundle.price ? { mark: "", note: limitText(bundle) } : { mark: GetLanguage(Texts.Claimed) }),
}

/** Returns markup for the remaining purchases of a bundle. Empty if it is unlimited. */
export function limitText(bundle: Bundle): string {
  const { price, buy_times } = bundle
  if (!price || !buy_times) return timesLeft(bundle)
  const left = buy_times - ISN("PayDataCache").timesBought(bundle)
  return `${GetLanguage(Texts.BoughtInAll)}${coloured(left, priceColour(left > 0))}/${buy_times}`
}
