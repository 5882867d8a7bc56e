import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { percent } from "../../../base/numbers"
import { BundleReward, GiftBundle } from "../../../config/contract/bundles"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { PayEventDefine } from "../payment/PayDefine"
import { PrivilegeEventDefine } from "../privilege/PrivilegeDefine"

const FIRST = 19002
const LAST = 19008
const steps = Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i)
/** The index of the last step that can be scrolled to the top of the list. */
const LAST_ON_TOP = 4

/** A step of the chain, in the list or below it. */
class Step {
  readonly #rewards: ItemSlots
  #id = 0

  constructor(
    readonly view: DevelopStageView,
    readonly node: Node,
  ) {
    this.#rewards = new ItemSlots(view, need(node, "rewards"))
    view.onClick(need(node, "btnBuy"), () => {
      const info = ISN("PayDataCache").GetPayGiftInfo(this.#id)
      if (!info || ISN("PayDataCache").CheckSoldOut(this.#id)) tip(Texts.SoldOut)
      else ISN("PayDataCache").Pay(this.#id)
    })
  }

  show(id: number): void {
    this.#id = id
    const { node } = this
    const { name = "", reward = [], ratio = 0, cost_level = 0 } = configPay_mall.getDataByKey(id) ?? {}
    const shop = ISN("PayDataCache")
    const hint = this.view.hintOf(id)
    need(node, "number/txtNumber", Label).text = String(id - FIRST + 1)
    need(node, "txtName", Label).text = name
    need(node, "slip/txtSlip", Label).text = percent(Math.round(ratio * 100))
    this.#rewards.show(reward)
    need(node, "btnBuy").active = !hint
    need(node, "btnBuy", Button).grey = !shop.GetPayGiftInfo(id) || shop.CheckSoldOut(id)
    need(node, "btnBuy/Label", Label).text = shop.GetPriceString(cost_level)
    need(node, "txtHint", Label).text = hint
  }
}

class StepRow extends ListItem<number, DevelopStageView> {
  #step!: Step

  override onInit(): void {
    this.#step = new Step(this.view, this.node)
  }

  override onRender(id: number): void {
    this.#step.show(id)
  }
}

/** Shows a chain of bundles. Each can be bought from the day after the purchase of the previous one. */
export class DevelopStageView extends BaseView {
  override poolTime = 3000
  #list!: UIList<StepRow>
  #last!: Step
  /** The bundle id of the step that is on sale. */
  #current = FIRST

  override onInit(): void {
    this.#list = this.addList("scroll", StepRow)
    this.#last = new Step(this, this.need("last"))
    this.onClick("box/btnBox", () => ISN("PayControl").send_19_2(GiftBundle.Box))
    this.onClick("box/btnHelp", () =>
      ISN("MessageView").showBoxTip({ tip: GetLanguage_UI(Texts.StepRules), btnCnt: 1, horizontalAlign: "left" }),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, this.#show)
    this.every(1, () => {
      this.#list.updateAll()
      this.#last.show(LAST)
    })
  }

  override onAfterOpen(): void {
    this.#show()
    const index = this.#current - FIRST + (this.#isBought ? 1 : 0)
    this.#list.scrollTo(Math.min(index, LAST_ON_TOP), 0)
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
      return left > 0 ? format(GetLanguage_UI(Texts.ComesIn), time) : GetLanguage(Texts.TimeIsUp)
    }
    return format(GetLanguage_UI(Texts.AfterStep), configPay_mall.getDataByKey(id - 1)?.name)
  }

  get #isBought(): boolean {
    return ISN("PayDataCache").CheckSoldOut(this.#current)
  }

  #show(): void {
    this.#current = steps.find(id => ISN("PayDataCache").GetPayGiftInfo(id)) ?? this.#current
    const box = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Box)
    const isFull = !!box && box.rewardState !== BundleReward.Claimed
    this.need("box/btnBox", Sprite).picture = `kit/token-100/${isFull ? "gold/locked-chest" : "disabled/open-chest"}`
    this.need("box/btnBox/red").active = isFull
    this.#list.datas = steps.slice(0, -1)
    // The last step, below the list, is drawn after the rows.
    this.after(0.2, () => this.#last.show(LAST))
    normalEvent.emit(PrivilegeEventDefine.ACITVITY_RED_UPDATE)
  }
}
