import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { BundleReward, PayEventDefine } from "../payment/PayDefine"
import { PrivilegeEventDefine } from "../privilege/PrivilegeDefine"
import { GiftBundle } from "./GiftModel"

const [FIRST, LAST] = [19002, 19008]
const steps = Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i)

class Step extends ListItem<number, DevelopStageView> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
    this.onClick("btnBuy", () => {
      const info = ISN("PayDataCache").GetPayGiftInfo(this.data)
      if (!info || ISN("PayDataCache").CheckSoldOut(this.data)) tip(Texts.SoldOut)
      else ISN("PayDataCache").Pay(this.data)
    })
  }

  override onRender(id: number): void {
    const { name = "", reward = [], ratio = 0, cost_level = 0 } = configPay_mall.getDataByKey(id) ?? {}
    const shop = ISN("PayDataCache")
    const hint = this.view.hintOf(id)
    this.need("number/txtNumber", Label).text = String(id - FIRST + 1)
    this.need("txtName", Label).text = name
    this.need("slip/txtSlip", Label).text = percent(Math.round(ratio * 100))
    this.#rewards.show(reward)
    this.need("btnBuy").active = !hint
    this.need("btnBuy", Button).grey = !shop.GetPayGiftInfo(id) || shop.CheckSoldOut(id)
    this.need("btnBuy/Label", Label).text = shop.GetPriceString(cost_level)
    this.need("txtHint", Label).text = hint
  }
}

/** Shows a chain of bundles. Each becomes available on the day after the previous one was bought. */
export class DevelopStageView extends BaseView {
  override poolTime = 3000
  #list!: UIList<Step>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), Step)
    this.onClick("box/btnBox", () => ISN("PayControl").send_19_2(GiftBundle.Box))
    this.onClick("box/btnHelp", () =>
      ISN("MessageView").showBoxTip({ tip: GetLanguage_UI(Texts.StepRules), btnCnt: 1, horizontalAlign: "left" }),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => this.#show())
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, () => this.#show())
    this.addTimer(1, -1, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    this.#show()
    const index = this.#current - FIRST + (this.#isBought ? 1 : 0)
    this.#list.scrollTo(index, 0)
  }

  /** Returns the reason why a step can't be bought yet, or "" if it is the current step or an earlier one. */
  hintOf(id: number): string {
    const isLater = id > this.#current
    // The last step counts down too, to the restart of the chain.
    const isNext = this.#isBought && (id === this.#current + 1 || (id === LAST && this.#current === LAST))
    if (!isLater && !isNext) return ""
    const end = ISN("PayDataCache").GetPayGiftInfo(this.#current)?.end_time ?? 0
    const left = end - TimeUtil.serverTime
    if (isNext) {
      const time = TimeUtil.formatTimeStringForSecond(left)
      return left > 0 ? StringUtil.formatStr(GetLanguage_UI(Texts.ComesIn), time) : GetLanguage(Texts.TimeIsUp)
    }
    return StringUtil.formatStr(GetLanguage_UI(Texts.AfterStep), configPay_mall.getDataByKey(id - 1)?.name)
  }

  /** The bundle id of the step that is on sale. */
  get #current(): number {
    return steps.find(id => ISN("PayDataCache").GetPayGiftInfo(id)) ?? FIRST
  }

  get #isBought(): boolean {
    return ISN("PayDataCache").CheckSoldOut(this.#current)
  }

  #show(): void {
    const box = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Box)
    const isFull = !!box && box.rewardState !== BundleReward.Claimed
    this.need("box/btnBox", Sprite).picture = `kit/token-100/${isFull ? "gold/locked-chest" : "disabled/open-chest"}`
    this.need("box/btnBox/red").active = isFull
    this.#list.datas = steps
    normalEvent.emit(PrivilegeEventDefine.ACITVITY_RED_UPDATE)
  }
}
