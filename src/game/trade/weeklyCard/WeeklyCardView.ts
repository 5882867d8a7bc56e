/*
 * Draws the weekly card from `WeeklyCardDataCache` and turns taps into requests and payments.
 * `WeeklyCardView` passes the rows to its list, and each `DayRow` reads from the same cache
 * whether the card is bought and its reward claimed. Neither class writes to the cache: a claim
 * goes to the server through `WeeklyCardControl`, and the rows change when the new state arrives
 * and its event calls `#show`.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { quickTaps } from "../../../engine/quickTaps"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { secondsLeft } from "../../activity/common/clock"
import { ActivityEventDefine } from "../../activity/framework/ActivityDefine"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { PayEventDefine } from "../payment/PayDefine"
import { FREE_GIFT, WeeklyCardEventDefine } from "./WeeklyCardDefine"

class DayRow extends ListItem<Row<"Weekly_card">> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
    this.onClick("btnClaim", () => {
      const cache = ISN("WeeklyCardDataCache")
      // Without the card, a tap opens the offer instead. With it, a tap on a claimed row does
      // nothing.
      if (!cache.isCardBuyed) uiMgr.openView("WeeklyCardGainInfoView")
      else if (!cache.isClaimed(this.data.id)) ISN("WeeklyCardControl").reqWeeklyCardReward(this.data.id)
    })
  }

  /** Includes whether the reward is claimed, so that the second of two quick taps on "Claim" is ignored. */
  override subjectOf({ id }: Row<"Weekly_card">): unknown {
    // Claiming row 3 changes its subject from "3 false" to "3 true".
    return `${id} ${ISN("WeeklyCardDataCache").isClaimed(id)}`
  }

  override onRender({ id, day, reward }: Row<"Weekly_card">): void {
    const cache = ISN("WeeklyCardDataCache")
    const isClaimed = cache.isClaimed(id)
    // Days count from 1. On day 3, the rows of days 1 to 3 have the button and the row of day 4
    // has the waiting text.
    const isReached = day <= cache.day
    this.need("txtDay", Label).text = textWith(Texts.DayNumber, day)
    this.#rewards.show(reward)
    this.need("btnClaim").active = isReached
    this.need("btnClaim", Button).grey = isClaimed
    this.need("btnClaim/Label", Label).text = GetLanguage(isClaimed ? Texts.Claimed : Texts.ClaimShareReward)
    // Without the card, the button is there but has no dot, since nothing can be claimed yet.
    this.need("btnClaim/red").active = cache.isCardBuyed && !isClaimed
    this.need("txtWait").active = !isReached
  }
}

/** The weekly card: rewards for each day of the event, including the days before the purchase. */
export class WeeklyCardView extends BaseView {
  readonly #cache = ISN("WeeklyCardDataCache")
  #days!: UIList<DayRow>
  /** The day of the event for which the rows were last updated. */
  #day = 0

  override onInit(): void {
    this.#days = this.addList("days", DayRow, { atOnce: true })
    this.onClick("buttons/btnBuy", () => {
      const { bundle } = this.#cache
      const payments = ISN("PayDataCache")
      if (!bundle) return
      // A tap on the grey button still arrives here, so a second purchase is stopped by this check
      // and not by the button's look.
      if (payments.CheckSoldOut(bundle.id)) tip(Texts.AlreadyBought)
      else payments.Pay(bundle.id)
    })
    this.onClick("buttons/btnGift", () => ISN("PayControl").send_19_2(FREE_GIFT))
  }

  override registerUpdateHandler(): void {
    // The method is passed unbound, so it relies on `addEvent` calling it with the view as `this`.
    this.addEvent(WeeklyCardEventDefine.WEEKLYCARD_UPDATE_LIST, this.#show)
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.#show)
    this.every(1, () => {
      // Usually only the clock changes. A new day also makes another row claimable, which needs
      // the full update.
      if (this.#day === this.#cache.day) this.#showTime()
      else this.#show()
    })
  }

  override onAfterOpen(): void {
    ISN("WeeklyCardControl").reqWeeklyCardInfo()
    // Shows the cached state immediately; the answer to the request updates it through
    // `WEEKLYCARD_UPDATE_LIST`.
    this.#show()
  }

  #show(): void {
    const { bundle, day, isCardBuyed, hasFreeGift, rows } = this.#cache
    this.#day = day
    this.#showTime()
    this.#days.datas = rows
    this.need("buttons/btnBuy", Button).grey = isCardBuyed
    this.need("buttons/btnBuy/Label", Label).text = isCardBuyed
      ? GetLanguage(Texts.AlreadyBought)
      : bundle
        ? ISN("PayDataCache").GetPriceString(bundle.cost_level)
        : ""
    this.need("buttons/btnGift", Button).grey = !hasFreeGift
    this.need("buttons/btnGift/red").active = hasFreeGift
    // The subject changes once the gift is claimed, for the same reason as in `DayRow.subjectOf`.
    quickTaps.setSubject(this.need("buttons/btnGift"), hasFreeGift)
  }

  #showTime(): void {
    const left = secondsLeft(this.#cache.activity)
    this.need("time/txtTime", Label).text =
      left > 0 ? TimeUtil.formatTimeStringForSecond(left) : GetLanguage(Texts.TimeIsUp)
  }
}
