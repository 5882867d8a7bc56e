import { format } from "../../../base/format"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ActivityState, ActivityType } from "../../activity/framework/ActivityDefine"
import { choicesOf, regularGoodsOf } from "../../shared/packs/customBundle"
import type { ChoiceSlot } from "../../shared/packs/PackCells"
import { Packs } from "../../shared/packs/Packs"
import { type Bundle, GiftType, PayEventDefine } from "../payment/PayDefine"

const EVENT = ActivityType.OptionGift
const OVER = 200026
const CHOOSE_FIRST = 400003

/** Bundles of which the player chooses a part, and one for nothing. */
export class PayOptionalGiftView extends BaseView {
  #packs!: Packs

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.#packs = new Packs(this, { goods: regularGoodsOf, choices, note, refuses })
  }

  override registerUpdateHandler(): void {
    for (const event of ["PAY_CUSTOM_INFO_UPDATE", "PAY_CUSTOM_INFO_SET"] as const)
      this.addEvent(PayEventDefine[event], () => this.#show())
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => {
      this.#show()
      ISN("ActivityDataCache").UpdateMainRedByActType(EVENT)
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
    this.need("time/txtTime", Label).text = left > 0 ? TimeUtil.formatTimeStringForSecond(left) : GetLanguage(OVER)
  }

  #show(): void {
    const activity = ISN("ActivityDataCache").GetActivityInfo(EVENT)
    if (!activity) return
    const shop = ISN("PayDataCache")
    const bundles = [GiftType.Activity, GiftType.Custom].flatMap(type =>
      shop.GetAcivityGift(type, activity.type, activity.round),
    )
    // Free ones that are taken come last of all.
    const orderOf = ({ id, price }: Bundle) => (shop.CheckSoldOut(id) ? (price ? 1 : 2) : 0)
    this.#packs.show([{ packs: bundles.sort((a, b) => orderOf(a) - orderOf(b) || a.id - b.id) }])
  }
}

function choices(bundle: Bundle): ChoiceSlot[] {
  const { id } = bundle
  return choicesOf(bundle, slot => {
    const slots = configCustom_mall.getDataByKey(id)?.custom_reward ?? []
    uiMgr.openView("PayOptionalDetailView", slots, id, ISN("PayDataCache").GetCustomInfoList(id), slot)
  })
}

/** "2/3 left" */
function note({ id, price, buy_times }: Bundle): string {
  if (!price) return format(GetLanguage(200046), buy_times)
  const bought = ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times ?? 0
  return buy_times ? format(GetLanguage(200028), buy_times - bought, buy_times) : ""
}

function refuses({ id, price }: Bundle): boolean {
  const isMissing = price > 0 && !ISN("PayDataCache").IsCustomFinish(id)
  if (isMissing) tip(CHOOSE_FIRST)
  return isMissing
}
