import type { ActivityType } from "../../../config/contract/activities"
import type { ADS_TYPE } from "../../../config/contract/ads"
import { BaseView } from "../../../ui/view/BaseView"
import { AdEventDefine } from "../../trade/ads/AdDefine"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import type { PackRules } from "../../trade/payment/public/PackRow"
import { Packs } from "../../trade/payment/public/Packs"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "./clock"
import { markRound } from "./marks"
import { packsOf, shutNote, soldOutMark, timesLeft } from "./packs"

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
