import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { BaseView } from "../../../ui/view/BaseView"
import { Quantity } from "../../../ui/widgets/Quantity"
import { goodsName } from "../goodsName"
import { ItemGrid } from "./ItemGrid"

const COVERED = 0x2dc05a
const SHORT = 0xdb0c0c

/** Fills a `priced` `QuantityWindow` of the kit: the goods, the quantity and the total price. */
export class Purchase {
  readonly quantity: Quantity
  readonly #slot: ItemGrid
  #currency = 0

  constructor(
    readonly view: BaseView,
    private readonly priceOf: (count: number) => number,
    /** Shows the chosen quantity on the goods, too. */
    private readonly showsQuantity = false,
  ) {
    this.#slot = new ItemGrid(view, view.need("item/itemGrid"))
    this.quantity = new Quantity(view, () => this.#showPrice())
  }

  /** `max`: the largest quantity, unlimited by default. `size`: the number of goods per purchase. */
  begin(gtid: number, currency: number, max?: number, size?: number): void {
    const { view } = this
    this.#currency = currency
    this.#slot.SetItemId(gtid, size)
    view.need("item/txtName", Label).text = goodsName(gtid)
    view.loadGoodsIcon(view.need("price/imgIcon", Sprite), currency)
    this.quantity.begin(max)
  }

  get canPay(): boolean {
    return ISN("BagModel").getGoodsCountByGoodsGtid(this.#currency) >= this.priceOf(this.quantity.value)
  }

  #showPrice(): void {
    if (this.showsQuantity) this.#slot.SetItemNum(this.quantity.value)
    const label = this.view.need("price/txtPrice", Label)
    label.text = String(this.priceOf(this.quantity.value))
    label.color = this.canPay ? COVERED : SHORT
  }
}
