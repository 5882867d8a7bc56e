/*
 * Lets the player choose how many of one item to buy and sends the purchase. Opening takes the
 * item's id and an optional limit from the arguments, keeps currency and unit price, and then
 * starts the quantity control, whose callback redraws the total. Total and solvency are worked out
 * anew from these fields at each use, so the price shown and the check on buying follow the same
 * rule.
 */
import { Label } from "../../../engine/Label"
import { RichText } from "../../../engine/RichText"
import { Sprite } from "../../../engine/Sprite"
import { priceText } from "../../../ui/text/priceText"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemGrid } from "../../../ui/widgets/ItemGrid"
import { Quantity } from "../../../ui/widgets/Quantity"

/** Buys an item at its fixed price. */
export class ItemBuyView extends BaseView {
  #slot!: ItemGrid
  #quantity!: Quantity
  #gtid = 0
  #currency = 0
  #price = 0

  override onInit(): void {
    this.#slot = new ItemGrid(this, this.need("item/itemGrid"))
    this.#quantity = new Quantity(this, () => this.#showPrice())
    this.closesOn("btnClose", "imgMask")
    this.onClick("btnBuy", () => this.#buy())
  }

  override onAfterOpen(): void {
    const [gtid, limit] = this.openArgs as [number, number?]
    const goods = configGoods.getDataByKey(gtid)
    if (!goods?.price.length) {
      this.close()
      return
    }
    this.#gtid = gtid
    // A pair of currency id and unit price: with [3, 50], a quantity of 4 costs 200 of goods 3.
    const [currency = 0, price = 0] = goods.price
    this.#currency = currency
    this.#price = price
    this.#slot.SetItemId(gtid)
    this.need("item/txtName", Label).text = goods.name
    const money = configGoods.getDataByKey(currency)
    this.loadIcon(this.need("price/imgIcon", Sprite), money?.icon_group ?? "", money?.icon ?? "")
    // Comes last, since the control's callback needs currency and price; a limit of 0 counts as
    // none.
    this.#quantity.begin(limit || undefined)
  }

  get #total(): number {
    return this.#price * this.#quantity.value
  }

  get #canPay(): boolean {
    return ISN("BagModel").getGoodsCountByGoodsGtid(this.#currency) >= this.#total
  }

  #showPrice(): void {
    this.need("price", RichText).text = priceText(this.#total, this.#canPay)
  }

  #buy(): void {
    if (!this.#canPay) {
      ISN("MessageView").showFlyTip(GetLanguage(200069))
      return
    }
    ISN("BagControl").reqItemBuy(this.#gtid, this.#quantity.value)
    this.close()
  }
}
