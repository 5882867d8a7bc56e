/*
 * Lets the player choose a quantity of one store row and sends the purchase. `onAfterOpen` passes
 * the row's goods, currency and remaining count to `Purchase`, which gets the total price through
 * a callback.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../../shared/goodsName"
import { Purchase } from "../../shared/widgets/Purchase"

/** Asks how many of a store's row to buy. `step` is the value of the larger buttons. */
export class MallTipsView extends BaseView {
  declare openArgs: [row: Row<"Mall">, step?: number]
  #purchase!: Purchase
  #row!: Row<"Mall">

  override onInit(): void {
    this.#purchase = new Purchase(this, count => ISN("MallDataCache").getTotalPrice(this.#row.id, count))
    this.onClick("btnBuy", () => this.#buy())
  }

  override onAfterOpen(): void {
    const [row, step = 10] = this.openArgs
    const { type, id, goods, price, limit } = row
    // The price callback reads this field, so it is set before `begin`.
    this.#row = row
    this.#purchase.quantity.step = step
    this.need("btnAddTen/Label", Label).text = `+${step}`
    this.need("btnMinusTen/Label", Label).text = `-${step}`
    const left = Math.max(limit - ISN("MallDataCache").getBuyInfoById(type, id), 0)
    // A limit of -1 means no maximum. With a limit of 5 and 3 bought, 2 are left.
    this.#purchase.begin(goods[0], price[0], limit === -1 ? undefined : left, goods[1])
  }

  #buy(): void {
    const { type, id, price } = this.#row
    const { quantity, canPay } = this.#purchase
    // A quantity of 0 is reported as sold out and sends nothing.
    if (!quantity.value) tip(Texts.SoldOut)
    else if (!canPay) tip(Texts.NotEnoughOf, goodsName(price[0]))
    else {
      ISN("MallControl").send_27_2(type, id, quantity.value)
      this.close()
    }
  }
}
