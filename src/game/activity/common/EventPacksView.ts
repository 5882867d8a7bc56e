import { Texts } from "../../../../build/generated/texts"
import type { ActivityType } from "../../../config/contract/activities"
import type { ADS_TYPE } from "../../../config/contract/ads"
import { GiftType } from "../../../config/contract/bundles"
import { textWith } from "../../../core/util/textWith"
import { BaseView } from "../../../ui/view/BaseView"
import { AdEventDefine } from "../../trade/ads/AdDefine"
import { type Bundle, PayEventDefine } from "../../trade/payment/PayDefine"
import type { PackRules } from "../../trade/payment/public/PackRow"
import { Packs } from "../../trade/payment/public/Packs"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "./clock"
import { openingDay } from "./dates"
import { isShown } from "./gate"
import { markRound } from "./marks"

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

/** Sorts bundles whose purchase limit is reached to the end, even if they can be bought again. */
export function boughtLast(packs: readonly Bundle[]): Bundle[] {
  const shop = ISN("PayDataCache")
  const isBought = (bundle: Bundle) => {
    const times = shop.timesBought(bundle)
    return Number(shop.CheckSoldOut(bundle.id) || (times > 0 && times >= bundle.buy_times))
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

/** How an event's list of packs differs from the default. The default `note` is `timesLeft`. */
export interface EventPacks extends PackRules {
  /** The activity. Default: the argument of `openView`. */
  type?: ActivityType
  /** Storage key that records that the player has seen this round's packs, which hides their red dot. */
  seen?: string
  /** An ad that is listed before the bundles while it can be watched. */
  ad?: ADS_TYPE
  /** A red dot that returns each day: `red` counts it, `look` hides it until the next day. */
  daily?: { red(): number; look(): void }
}

/** The free and paid packs of an activity. Its prefab is a `PackWindow`. */
export class EventPacksView extends BaseView {
  declare openArgs: [type?: ActivityType]
  /** Views without rules of their own sell their packs in every state of the activity. */
  readonly rules: EventPacks = { opensOn: () => "" }
  packs!: Packs
  #isNew = false

  get type(): number {
    return this.rules.type ?? this.openArgs[0] ?? 0
  }

  override onInit(): void {
    const opensOn = () => shutNote(this.type)
    this.packs = new Packs(this, { note: timesLeft, soldOut: soldOutMark, opensOn, ...this.rules })
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.show)
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, this.show)
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, this.show)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => type === this.type && this.show())
  }

  override onAfterOpen(): void {
    const { seen, daily } = this.rules
    if (seen) markRound(seen, this.type)
    this.#isNew = !!daily?.red()
    daily?.look()
    runClock(this, () => timeLeftText(this.type), WINDOW_CLOCK)
    this.packs.open()
    this.show()
  }

  show(): void {
    const ads = ISN("AdModel")
    const { ad = 0 } = this.rules
    const canWatch =
      ad && ISN("ActivityDataCache").GetActivityInfo(this.type) && ads.getAdWatchCount(ad) < ads.getAdLimit(ad)
    this.packs.show([{ packs: [...(canWatch ? [{ ad, isNew: this.#isNew }] : []), ...packsOf(this.type)] }])
  }
}
