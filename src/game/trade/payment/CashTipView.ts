/*
 * Shows a bundle's name, voucher price and goods next to the player's vouchers, and sends the
 * purchase once it is confirmed. PayDataCache.Pay opens it with the bundle's id when the player's
 * vouchers cover the price. It closes right after sending, without waiting for the server's
 * answer.
 */
import { Texts } from "../../../../build/generated/texts"
import { GiftType } from "../../../config/contract/bundles"
import { ItemIdDefine } from "../../../config/contract/goods"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { showPurse } from "../../shared/prices"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { contentsOf } from "./bundleContents"

/** Asks the player whether to pay for a bundle with vouchers. */
export class CashTipView extends BasePopupView {
  declare openArgs: [bundle: number]
  override poolTime = 3000
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("goods/rewards"))
    this.closesOn("btnCancel")
    this.onClick("btnEnsure", () => {
      ISN("PayControl").send_19_5(this.openArgs[0])
      this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // Pay returns before opening this view if the table lacks the row.
    const row = configPay_mall.getDataByKey(this.openArgs[0])!
    this.need("imgTitle/txtTitle", Label).text = row.name
    this.need("txtDesc", Label).text = textWith(Texts.PayInVouchers, row.price)
    this.#rewards.show(contentsOf(row))
    // Gem bundles take their diamonds from Diamond_mall, so an empty reward doesn't mean that they
    // contain nothing.
    this.need("goods/nothing").active = row.type !== GiftType.Gem && !row.reward.length
    showPurse(this, this.need("purse"), ItemIdDefine.FakeRechare)
  }
}
