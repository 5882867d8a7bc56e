/*
 * Sells the piggy bank bundle and shows how far the day's task points have filled it. Points come
 * from `TaskDataCache`, the purchase and the end time from `PayDataCache`, and price and contents
 * from `configPay_mall`. Task and payment updates redraw the view through `#show`, which closes it
 * if the bundle has no record any more. A timer keeps the countdown current between those updates.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { percent } from "../../../base/numbers"
import { GiftBundle } from "../../../config/contract/bundles"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { TaskEventDefine } from "../../hub/task/TaskDefine"
import { shareOf } from "../../shared/ladder/lineOf"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { PayEventDefine } from "../payment/PayDefine"
import { PrivilegeEventDefine } from "../privilege/PrivilegeDefine"

/** Sells a bundle that can be bought once the points from daily tasks have filled the piggy bank. */
export class PiggyBankView extends BaseView {
  override poolTime = 3000
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("rewards"))
    // Fullness is checked first, so a bank that isn't full leads to the offer to open the tasks,
    // even if it was bought.
    this.onClick("btnBuy", () => {
      if (!this.#isFull) uiMgr.openView("PiggyBankJumpView")
      else if (this.#isBought) tip(Texts.SoldOut)
      else ISN("PayDataCache").Pay(GiftBundle.PiggyBank)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(TaskEventDefine.TASK_DAILY_UPDATE, this.#show)
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
    this.every(1, () => this.#showTime())
  }

  /**
   * The slip and the rewards come from the table alone, so they are set once per opening and not
   * in `#show`.
   */
  override onAfterOpen(): void {
    const { ratio = 0, reward = [] } = configPay_mall.getDataByKey(GiftBundle.PiggyBank) ?? {}
    // Rounding removes floating-point remainders: 1.15 * 100 gives 114.99999999999999, which
    // becomes 115.
    this.need("show/slip/txtSlip", Label).text = percent(Math.round(ratio * 100))
    this.#rewards.show(reward)
    this.#show()
  }

  /** The points that fill the piggy bank: those of the last daily task reward. */
  get #goal(): number {
    // Relies on the rows being sorted by rising points, so that the last one holds the highest.
    return configDaily_task_reward.rows.at(-1)?.point ?? 0
  }

  get #isFull(): boolean {
    return ISN("TaskDataCache").GetDailyPoint() >= this.#goal
  }

  get #isBought(): boolean {
    return !!ISN("PayDataCache").GetPayGiftInfo(GiftBundle.PiggyBank)?.bought_times
  }

  #show(): void {
    // The record can be gone when an update arrives while the view is open. The return keeps the
    // rest from drawing into a view that was just closed.
    if (!ISN("PayDataCache").GetPayGiftInfo(GiftBundle.PiggyBank)) {
      tip(Texts.TimeIsUp)
      this.close()
      return
    }
    const points = ISN("TaskDataCache").GetDailyPoint()
    const { cost_level = 0 } = configPay_mall.getDataByKey(GiftBundle.PiggyBank) ?? {}
    const canBuy = this.#isFull && !this.#isBought
    this.need("ProgressBar", ProgressBar).progress = shareOf(points, this.#goal)
    // The points are not capped in the text, so 120 points with a goal of 100 read 120/100.
    this.need("ProgressBar/txtPoints", Label).text = `${points}/${this.#goal}`
    this.need("btnBuy", Button).grey = !canBuy
    // The dot also needs the stored state to be `Full`, so it stays off once `setPiggySeen` has
    // stored `Seen`.
    this.need("btnBuy/red").active = canBuy && ISN("GiftModel").isPiggyMarked
    this.need("btnBuy/Label", Label).text = this.#isBought
      ? GetLanguage(Texts.SoldOut)
      : ISN("PayDataCache").GetPriceString(cost_level)
    this.#showTime()
    // Makes `GiftModel` compare its stored state of the red dot with the current points. This view
    // doesn't listen to the event, so the call can't loop back into `#show`.
    normalEvent.emit(PrivilegeEventDefine.ACITVITY_RED_UPDATE)
  }

  #showTime(): void {
    // A missing record counts as an end time of 0, which leads to the text that the time is up.
    const left = (ISN("PayDataCache").GetPayGiftInfo(GiftBundle.PiggyBank)?.end_time ?? 0) - TimeUtil.serverTime
    const time = TimeUtil.formatTimeStringForSecond(left)
    this.need("txtTime", Label).text =
      left > 0 ? format(GetLanguage_UI(Texts.EmptiesIn), time) : GetLanguage(Texts.TimeIsUp)
  }
}
