/*
 * Shows the progress of purchases on a ladder of boxes, lets the player open the next box and
 * offers a free one. Opening the window sends a request; the reply is stored in
 * `ActivityRechargeDataCache`, whose event then redraws the ladder. The view keeps no copy of that
 * state: taps and rows call `getBoxInfo` again when they need it. The free box depends on payment
 * data instead, so it is drawn separately and follows the payment events.
 */
import { Texts } from "../../../../build/generated/texts"
import { FixMath } from "../../../base/FixMath"
import { decimal } from "../../../base/numbers"
import { ActivityType } from "../../../config/contract/activities"
import { GiftBundle } from "../../../config/contract/bundles"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import { coloured, GOOD } from "../../shared/colours"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { RechargeEventDefine } from "./RechargeDefine"

/** The pay rebate: boxes that purchases unlock and that are opened in order, and a free box. */
export class ActivityPayRebateView extends BaseView {
  override poolTime = 3000
  #rewards!: ItemSlots
  #ladder!: UIList<BoxRow>

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("next/rewards"))
    this.#ladder = this.addList("scroll", BoxRow)
    this.onClick("free", () => ISN("PayControl").send_19_2(GiftBundle.FreeBox))
    this.onClick("next/btnRewards", () => {
      // Read at the moment of the tap, so that the id belongs to the box that is first in line
      // now. Once every box is opened there is no current one, and the tap does nothing.
      const { current } = ISN("ActivityRechargeDataCache").getBoxInfo()
      if (current) uiMgr.openView("ActivityPayRebateTipsView", current.id)
    })
    this.onClick("next/btnGet", () => {
      const { current } = ISN("ActivityRechargeDataCache").getBoxInfo()
      if (current) ISN("ActivityRechargeControl").send_24_90(current.id)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(RechargeEventDefine.OnActivityRebateBox, this.#show)
    // `hasFreeBox` is derived from the payment cache, so a change of it isn't announced by
    // `OnActivityRebateBox`.
    for (const event of [PayEventDefine.PAY_INFO_UPDATE, PayEventDefine.PAY_REWARD_UPDATE])
      this.addEvent(event, this.#showFree)
    this.addRedPoint("ActivityPayRebate", this.need("next/btnGet"), { x: 112, y: 24 }, RedPointType.Num)
  }

  override onAfterOpen(): void {
    // The reply leads to `#show` by way of the cache and its event. The free box needs no reply to
    // this request and is drawn at once below.
    ISN("ActivityRechargeControl").send_24_89()
    runClock(this, () => timeLeftText(ActivityType.PayRebate), WINDOW_CLOCK)
    this.#showFree()
  }

  #showFree(): void {
    const { hasFreeBox } = ISN("ActivityRechargeDataCache")
    this.need("free/red").active = hasFreeBox
    this.need("free/taken").active = !hasFreeBox
    this.need("free/imgBox", Sprite).grey = !hasFreeBox
  }

  #show(): void {
    const { current, canOpen, reached, gap, ladder } = ISN("ActivityRechargeDataCache").getBoxInfo()
    this.need("next/btnRewards").active = !!current
    this.#rewards.show(current?.reward ?? [])
    this.need("next/btnGet").active = canOpen
    this.need("next/btnWait").active = !canOpen
    this.need("txtReached", RichText).text = textWith(Texts.BoxesReached, coloured(reached, GOOD))
    // Three cases: an amount is missing, the last limit is paid but a box is still unopened (no
    // text), or nothing is left to open. Amounts are in hundredths: with 3500 paid and a next
    // limit of 6000, the gap is 2500 and the text gets 25.
    this.need("txtNeed", Label).text = gap
      ? textWith(Texts.AmountToTheNextBox, decimal(FixMath.round(gap / 100)))
      : current
        ? ""
        : GetLanguage(Texts.AllRebateBoxesOpened)
    this.#ladder.datas = ladder
  }
}

/** A box of the ladder. A tap shows its rewards. */
class BoxRow extends ListItem<Row<"Pay_rebate_reward">> {
  override onInit(): void {
    this.onClick("box", () => uiMgr.openView("ActivityPayRebateTipsView", this.data.id))
  }

  override onRender({ id, limit }: Row<"Pay_rebate_reward">): void {
    const { opened, paid } = ISN("ActivityRechargeDataCache").getBoxInfo()
    this.need("box/opened").active = opened.has(id)
    // Several rows can be ready at once, although `btnGet` opens just the first unopened box. With
    // limits of 1000, 3000 and 6000, 3500 paid and the first box opened, the second row is ready
    // and the third shows neither mark.
    this.need("box/ready").active = !opened.has(id) && paid >= limit
    this.need("txtLimit", Label).text = textWith(Texts.Dollars, decimal(limit / 100))
  }
}
