import { Texts } from "../../../../build/generated/texts"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ActivityState, ActivityType } from "../../activity/framework/ActivityDefine"
import { PayEventDefine } from "../payment/PayDefine"
import { bundlesWithChoices, choiceRules } from "../payment/public/customBundle"
import { Packs } from "../payment/public/Packs"

const EVENT = ActivityType.OptionGift

/** Bundles of which the player chooses a part, and one for nothing. */
export class PayOptionalGiftView extends BaseView {
  #packs!: Packs

  override onInit(): void {
    this.#packs = new Packs(this, choiceRules("PayOptionalDetailView"))
  }

  override registerUpdateHandler(): void {
    for (const event of ["PAY_CUSTOM_INFO_UPDATE", "PAY_CUSTOM_INFO_SET"] as const)
      this.addEvent(PayEventDefine[event], () => this.#show())
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => {
      this.#show()
    })
    this.addTimer(1, -1, () => this.#showTime())
  }

  override onAfterOpen(): void {
    this.#packs.open()
    const activity = ISN("ActivityDataCache").GetActivityInfo(EVENT)
    this.need("imgTitle/txtTitle", Label).text = activity?.activityCfg.name ?? ""
    this.#showTime()
    this.#show()
    ISN("PayControl").send_19_8()
  }

  #showTime(): void {
    const { state_time, state = 0 } = ISN("ActivityDataCache").GetActivityInfo(EVENT) ?? {}
    const period = state_time?.get(state) ?? state_time?.get(ActivityState.Open)
    const left = (period?.end_time ?? 0) - TimeUtil.serverTime
    this.need("time/txtTime", Label).text =
      left > 0 ? TimeUtil.formatTimeStringForSecond(left) : GetLanguage(Texts.TimeIsUp)
  }

  #show(): void {
    this.#packs.show([{ packs: bundlesWithChoices(EVENT) }])
  }
}
