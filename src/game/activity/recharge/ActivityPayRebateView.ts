import { Texts } from "../../../../build/generated/texts"
import { FixMath } from "../../../base/FixMath"
import { format } from "../../../base/format"
import { decimal } from "../../../base/numbers"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { ActivityType } from "../framework/ActivityDefine"
import { FREE_BOX, RechargeEventDefine } from "./RechargeDefine"

/** A ladder of boxes for those who buy, opened one after the other, and one for everybody. */
export class ActivityPayRebateView extends BaseView {
  override poolTime = 3000
  #rewards!: ItemSlots
  #ladder!: UIList<BoxCell>

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("next/rewards"))
    this.#ladder = this.addUIList(this.need("scroll", ScrollView), BoxCell)
    this.onClick("free", () => {
      if (ISN("ActivityRechargeDataCache").hasFreeBox) ISN("PayControl").send_19_2(FREE_BOX)
    })
    this.onClick("next/btnGet", () => {
      const { current } = ISN("ActivityRechargeDataCache").getBoxInfo()
      if (current) ISN("ActivityRechargeControl").send_24_90(current.id)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(RechargeEventDefine.OnActivityRebateBox, () => this.#show())
    for (const event of [PayEventDefine.PAY_INFO_UPDATE, PayEventDefine.PAY_REWARD_UPDATE])
      this.addEvent(event, () => this.#showFree())
  }

  override onAfterOpen(): void {
    ISN("ActivityRechargeControl").send_24_89()
    runClock(this, () => timeLeftText(ActivityType.PayRebate), WINDOW_CLOCK)
    this.#showFree()
    this.#show()
  }

  #showFree(): void {
    const { hasFreeBox } = ISN("ActivityRechargeDataCache")
    this.need("free/red").active = hasFreeBox
    this.need("free/taken").active = !hasFreeBox
  }

  #show(): void {
    const { current, canOpen, reached, gap, ladder } = ISN("ActivityRechargeDataCache").getBoxInfo()
    this.need("next").active = !!current
    this.#rewards.show(current?.reward ?? [])
    this.need("next/btnGet").active = canOpen
    this.need("next/btnWait").active = !canOpen
    this.need("txtReached", Label).text = format(GetLanguage(Texts.BoxesReached), reached)
    this.need("txtNeed", Label).text = gap
      ? format(GetLanguage(Texts.USMoreToTheNextBox), decimal(FixMath.round(gap / 100)))
      : current
        ? ""
        : GetLanguage(Texts.AllBoxesAreOpenThankYou)
    this.#ladder.datas = ladder
  }
}

/** A box of the ladder, which tells what is in it. */
class BoxCell extends ListItem<Row<"Pay_rebate_reward">> {
  override onInit(): void {
    this.onClick("box", () => uiMgr.openView("ActivityPayRebateTipsView", this.data.id))
  }

  override onRender({ id, limit }: Row<"Pay_rebate_reward">): void {
    const { opened, paid } = ISN("ActivityRechargeDataCache").getBoxInfo()
    this.need("box/opened").active = opened.has(id)
    this.need("box/ready").active = !opened.has(id) && paid >= limit
    this.need("txtLimit", Label).text = decimal(limit / 100)
  }
}
