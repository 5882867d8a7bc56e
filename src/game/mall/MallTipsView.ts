/*
 * Shows one store row with its goods, a quantity picker and the total price, and sends the
 * purchase. The row arrives with the opening arguments and is kept for the price getters and the
 * buy button. Each change of quantity redraws the price through the picker's callback. Buying
 * checks the count, then the money, sends the request and closes without waiting for the reply.
 */
import { format } from "../../base/format"
import { Label } from "../../engine/Label"
import { RichText } from "../../engine/RichText"
import { Sprite } from "../../engine/Sprite"
import { priceText } from "../../ui/text/priceText"
import { BaseView } from "../../ui/view/BaseView"
import { ItemGrid } from "../../ui/widgets/ItemGrid"
import { Quantity } from "../../ui/widgets/Quantity"
import { MallDataCache } from "./MallDataCache"

type Row = NonNullable<ReturnType<typeof configMall.getDataByKey>>

/** Buys a row of any store, as many as it still sells. */
export class MallTipsView extends BaseView {
  #slot!: ItemGrid
  #quantity!: Quantity
  #row!: Row

  override onInit(): void {
    this.#slot = new ItemGrid(this, this.need("item/itemGrid"))
    this.#quantity = new Quantity(this, () => this.#showPrice())
    this.closesOn("btnClose", "imgMask")
    this.onClick("btnBuy", () => this.#buy())
  }

  override onAfterOpen(): void {
    // The second argument sets the size of the big plus and minus steps; without it they move by
    // 10.
    const [row, step = 10] = this.openArgs as [Row, number?]
    const { type, id, goods, price, limit } = row
    // Must be set before the picker begins, since its callback reads the row to work out the
    // price.
    this.#row = row
    this.#slot.SetItemId(goods[0]!, goods[1])
    this.need("item/txtName", Label).text = configGoods.getDataByKey(goods[0]!)?.name ?? ""
    const money = configGoods.getDataByKey(price[0]!)
    this.loadIcon(this.need("price/imgIcon", Sprite), money?.icon_group ?? "", money?.icon ?? "")
    this.#quantity.step = step
    this.need("btnAddTen/Label", Label).text = `+${step}`
    this.need("btnMinusTen/Label", Label).text = `-${step}`
    // With a limit of 5 and 3 bought, 2 are left. A limit of -1 means no limit and is passed on as
    // undefined, and a negative rest becomes 0.
    const left = limit - IS(MallDataCache).getBuyInfoById(type, id)
    this.#quantity.begin(limit === -1 ? undefined : Math.max(left, 0))
  }

  /**
   * Worked out anew on each read, so it follows the picker.
   */
  get #total(): number {
    return IS(MallDataCache).getTotalPrice(this.#row.id, this.#quantity.value)
  }

  get #canPay(): boolean {
    return ISN("BagModel").getGoodsCountByGoodsGtid(this.#row.price[0]!) >= this.#total
  }

  #showPrice(): void {
    this.need("price", RichText).text = priceText(this.#total, this.#canPay)
  }

  #buy(): void {
    const { type, id, price } = this.#row
    const count = this.#quantity.value
    const messages = ISN("MessageView")
    if (!count) messages.showFlyTip(GetLanguage(200039))
    else if (!this.#canPay)
      messages.showFlyTip(format(GetLanguage(200453), configGoods.getDataByKey(price[0]!)?.name ?? ""))
    else {
      ISN("MallControl").send_27_2(type, id, count)
      this.close()
    }
  }
}
