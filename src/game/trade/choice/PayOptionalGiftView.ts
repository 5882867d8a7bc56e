/*
 * Lists the bundles of one event, with the time left above them. Opening prepares the list and
 * sends a request; the reply and later changes to purchases or choices arrive as events, each of
 * which reads the bundles anew. The countdown runs separately, once a second.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { soldOutMark } from "../../activity/common/packs"
import { PayEventDefine } from "../payment/PayDefine"
import { bundlesWithChoices, choiceRules } from "../payment/public/customBundle"
import { Packs } from "../payment/public/Packs"

const EVENT = ActivityType.OptionGift

/** An event's free bundle, and its bundles with contents that the player chooses. */
export class PayOptionalGiftView extends BaseView {
  #packs!: Packs

  override onInit(): void {
    this.#packs = new Packs(this, { ...choiceRules("PayOptionalDetailView"), soldOut: soldOutMark })
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#update)
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_UPDATE, this.#update)
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_SET, this.#update)
    this.every(1, () => this.#showTime())
  }

  override onAfterOpen(): void {
    this.#packs.open()
    // Without data about the event the title stays empty.
    const activity = ISN("ActivityDataCache").GetActivityInfo(EVENT)
    this.need("imgTitle/txtTitle", Label).text = activity?.activityCfg.name ?? ""
    this.#showTime()
    // The reply fills the list.
    ISN("PayControl").send_19_8()
  }

  #showTime(): void {
    const { state_time, state = ActivityState.Null } = ISN("ActivityDataCache").GetActivityInfo(EVENT) ?? {}
    // A state without a period of its own falls back to the open period. With neither, the end
    // counts as 0, so the time left is negative and the text says that time is up.
    const period = state_time?.get(state) ?? state_time?.get(ActivityState.Open)
    const left = (period?.end_time ?? 0) - TimeUtil.serverTime
    this.need("time/txtTime", Label).text =
      left > 0 ? TimeUtil.formatTimeStringForSecond(left) : GetLanguage(Texts.TimeIsUp)
  }

  /** Keeps showing the last bundles after the event has ended. */
  #update(): void {
    const packs = bundlesWithChoices(EVENT)
    if (packs.length) this.#packs.show([{ packs }])
  }
}
