/*
 * Looks up the currency and unit price of a goods id, lets the player choose a quantity, and sends
 * the purchase. The callback given to `Purchase` in `onInit` reads `#price` each time it is
 * called, so `onAfterOpen` stores the price before `begin`, and totals from then on belong to the
 * new item.
 */
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { Purchase } from "../widgets/Purchase"

/** Buys an item at its fixed price. */
export class ItemBuyView extends BaseView {
  declare openArgs: [gtid: number, limit?: number]
  #purchase!: Purchase
  #gtid = 0
  #price = 0

  override onInit(): void {
    this.#purchase = new Purchase(this, count => this.#price * count)
    this.onClick("btnBuy", () => this.#buy())
  }

  override onAfterOpen(): void {
    const [gtid, limit] = this.openArgs
    // A missing goods row or price gives currency 0, and the view closes before any field changes.
    const [currency = 0, price = 0] = configGoods.getDataByKey(gtid)?.price ?? []
    if (!currency) {
      this.close()
      return
    }
    this.#gtid = gtid
    this.#price = price
    // `||` makes a limit of 0 mean the same as no limit argument.
    this.#purchase.begin(gtid, currency, limit || undefined)
  }

  #buy(): void {
    if (!this.#purchase.canPay) {
      tip(Texts.TooLittle)
      return
    }
    this.buy(this.#gtid, this.#purchase.quantity.value)
    this.close()
  }

  protected buy(gtid: number, count: number): void {
    ISN("BagControl").reqItemBuy(gtid, count)
  }
}
