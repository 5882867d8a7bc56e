import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import { WeeklyCardDataCache } from "./WeeklyCardDataCache"

/** Buys the weekly card, unless the player already has it. */
export function buyCard(): void {
  const { bundle, isCardBuyed } = IS(WeeklyCardDataCache)
  if (!bundle) return
  const payments = ISN("PayDataCache")
  if (isCardBuyed || payments.CheckSoldOut(bundle.id)) tip(Texts.AlreadyBought)
  else payments.Pay(bundle.id)
}
