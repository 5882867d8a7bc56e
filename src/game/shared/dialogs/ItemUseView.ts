/*
 * Lets the player choose how many of an item to use, then hands the count to the opener's callback
 * or to the normal request. `Quantity` reports counts to `showNote`, which depends on `#gtid`, so
 * `onAfterOpen` sets the fields before it calls `begin`.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { Quantity } from "../../../ui/widgets/Quantity"
import { goodsName } from "../goodsName"
import { owned } from "../prices"
import { ItemGrid } from "../widgets/ItemGrid"

type Use = (gtid: number, count: number) => void

/** Asks how many of an item to use. `use` replaces the normal request. */
export class ItemUseView extends BaseView {
  declare openArgs: [gtid: number, max?: number, use?: Use, initial?: number]
  #slot!: ItemGrid
  #quantity!: Quantity
  #gtid = 0
  #use: Use | undefined

  override onInit(): void {
    this.#slot = new ItemGrid(this, this.need("item/itemGrid"))
    this.#quantity = new Quantity(this, count => this.showNote(this.need("txtTime", Label), count), { lazy: false })
    this.onClick("btnUse", () => this.#onUse())
  }

  override onAfterOpen(): void {
    const [gtid, max, use, initial] = this.openArgs
    this.#gtid = gtid
    // Assigned even when undefined, so that a callback from an earlier opening can't receive this
    // item.
    this.#use = use
    this.#slot.SetItemId(gtid)
    this.need("item/txtName", Label).text = goodsName(gtid)
    // A `max` of 0 is kept, and only a missing one falls back to the owned amount. An `initial` of
    // 0 or none becomes 1.
    this.#quantity.begin(max ?? owned(gtid), initial || 1)
  }

  /** Shows the time that hourglasses save, and nothing for other items. */
  protected showNote(label: Label, count: number): void {
    const [hourglass, seconds] = ConfigGlobal.accelerate_goods_effect[0]
    label.node.active = this.#gtid === hourglass
    // The saved time grows with the count: at 300 seconds for each item, a count of 3 formats 900
    // seconds.
    label.text = textWith(Texts.SavesTime, TimeUtil.formatTimeForSecond(count * seconds))
  }

  #onUse(): void {
    const count = this.#quantity.value
    if (!count) return
    // An opener may pass a `max` above the stock, so the owned amount is checked here too. With
    // `max` 10 and 4 owned, a count of 6 ends in the tip and the view stays open.
    if (owned(this.#gtid) < count) {
      tip(Texts.TooLittle)
      return
    }
    if (this.#use) this.#use(this.#gtid, count)
    else ISN("BagControl").reqUseGoods(this.#gtid, count)
    this.close()
  }
}
