import { Texts } from "../../../../build/generated/texts"
import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { GiftType } from "../../../config/contract/bundles"
import type { Bundle } from "../../trade/payment/PayDefine"
import { openingDay } from "./dates"
import { type EventPacks, EventPacksView } from "./EventPacksView"
import { refuseIfShut } from "./gate"

/** Returns the rules of a `SinglePackView`. */
export const singlePack = (type: ActivityType, seen: string): EventPacks => ({
  type,
  seen,
  note: purchasesLeft,
  soldOut: bundle => ({ label: Texts.AlreadyBought, note: purchasesLeft(bundle) }),
  refuses: () => refuseIfShut(type),
  opensOn: () => {
    const state = ISN("ActivityDataCache").GetActivityInfo(type)?.state
    // After the end, a blank text hides the button.
    return state === ActivityState.Open || state === ActivityState.Preview ? openingDay(type) : " "
  },
})

/** The only pack of an activity, without a countdown. Before the start, its first day replaces the price. */
export class SinglePackView extends EventPacksView {
  override onAfterOpen(): void {
    super.onAfterOpen()
    this.need("top/time").active = false
  }

  /** Shows the first bundle of the round only. */
  override show(): void {
    const { round = 0 } = ISN("ActivityDataCache").GetActivityInfo(this.type) ?? {}
    this.packs.show([{ packs: ISN("PayDataCache").GetAcivityGift(GiftType.Activity, this.type, round).slice(0, 1) }])
  }
}

/** "Left: 2/3" */
function purchasesLeft(bundle: Bundle): string {
  const { buy_times } = bundle
  return `${GetLanguage(Texts.LeftToBuy)}${buy_times - ISN("PayDataCache").timesBought(bundle)}/${buy_times}`
}
