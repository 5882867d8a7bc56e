/*
 * Builds the rule object for selling an activity's packs. Its functions look up purchases and
 * activity state when called, so one object stays valid as these change.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import type { Bundle } from "../../trade/payment/PayDefine"
import { openingDay } from "./dates"
import type { EventPacks } from "./EventPacksView"
import { refuseIfShut } from "./gate"

/** "Left: 2/3" */
function purchasesLeft(bundle: Bundle): string {
  const { buy_times } = bundle
  // With `buy_times` 3 and one purchase counted, 3 - 1 gives "2/3".
  return `${GetLanguage(Texts.LeftToBuy)}${buy_times - ISN("PayDataCache").timesBought(bundle)}/${buy_times}`
}

/** Returns the rules of a `SinglePackView`. */
export const singlePack = (type: ActivityType, seen: string): EventPacks => ({
  type,
  seen,
  note: purchasesLeft,
  soldOut: bundle => ({ label: Texts.AlreadyBought, note: purchasesLeft(bundle) }),
  refuses: () => refuseIfShut(type),
  opensOn: () => {
    // Without activity info the state is undefined, which matches neither case, so the text is
    // blank too.
    const state = ISN("ActivityDataCache").GetActivityInfo(type)?.state
    // After the end, a blank text hides the button.
    return state === ActivityState.Open || state === ActivityState.Preview ? openingDay(type) : " "
  },
})
