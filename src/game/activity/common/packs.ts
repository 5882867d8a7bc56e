import { Texts } from "../../../../build/generated/texts"
import type { ActivityType } from "../../../config/contract/activities"
import { GiftType } from "../../../config/contract/bundles"
import { textWith } from "../../../core/util/textWith"
import type { Bundle } from "../../trade/payment/PayDefine"
import { openingDay } from "./dates"
import { isShown } from "./gate"

/**
 * The bundles of an activity's round, by id. Bundles whose purchase limit is reached come last; with `keepsFree`, free
 * ones stay in their place.
 */
export function packsOf(type: ActivityType, keepsFree = false): Bundle[] {
  const shop = ISN("PayDataCache")
  const activity = ISN("ActivityDataCache").GetActivityInfo(type)
  if (!activity) return []
  const isSoldOut = ({ id, price, buy_times }: Bundle) =>
    Number((price > 0 || !keepsFree) && buy_times > 0 && (shop.GetPayGiftInfo(id)?.bought_times ?? 0) >= buy_times)
  return shop
    .GetAcivityGift(GiftType.Activity, type, activity.round)
    .sort((a, b) => isSoldOut(a) - isSoldOut(b) || a.id - b.id)
}

/** Moves bundles that have reached their purchase limit to the end, and also bought ones without a limit. */
export function boughtLast(packs: readonly Bundle[]): Bundle[] {
  const isBought = ({ id, buy_times }: Bundle) => {
    const times = ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times ?? 0
    return Number(times > 0 && times >= buy_times)
  }
  return [...packs].sort((a, b) => isBought(a) - isBought(b) || a.id - b.id)
}

/** The text with the remaining purchases of a bundle. Empty if it is unlimited. */
export function timesLeft(bundle: Bundle): string {
  const { price, buy_times } = bundle
  if (!buy_times) return ""
  if (!price) return textWith(Texts.CountLeft, buy_times)
  return textWith(Texts.LeftOfLimit, buy_times - ISN("PayDataCache").timesBought(bundle), buy_times)
}

/** The mark that replaces the button of a sold-out or, if it is free, claimed bundle. */
export const soldOutMark = ({ price }: Bundle) => ({ mark: GetLanguage(price ? Texts.SoldOut : Texts.Claimed) })

/** The text that replaces the buttons of an activity's packs while the activity is closed. */
export function shutNote(type: ActivityType): string {
  return isShown(type) ? "" : openingDay(type)
}
