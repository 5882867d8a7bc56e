/*
 * Lets the player pick a number of books and sends it for one mount. The quantity widget reports
 * its count to `#showWorth`, and `#use` reads the same widget when the button is pressed.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { Quantity } from "../../../../ui/widgets/Quantity"
import { goodsName } from "../../../shared/goodsName"
import { owned } from "../../../shared/prices"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"

/** Asks how many experience books to use on a mount. */
export class ParkingHorseExpAddView extends BaseView {
  /**
   * Without `max` the limit is the number the player owns, and without `initial` the count starts
   * at 1.
   */
  declare openArgs: [gtid: number, mount: number, max?: number, initial?: number]
  #slot!: ItemGrid
  #quantity!: Quantity

  override onInit(): void {
    this.#slot = new ItemGrid(this, this.need("item/itemGrid"))
    this.#quantity = new Quantity(this, count => this.#showWorth(count))
    this.onClick("btnUse", () => this.#use())
  }

  override onAfterOpen(): void {
    const [gtid, , max, initial] = this.openArgs
    this.#slot.SetItemId(gtid)
    this.need("item/txtName", Label).text = goodsName(gtid)
    // A `max` of 0 is kept as the limit, because `??` replaces only a missing value, but an
    // `initial` of 0 becomes 1.
    this.#quantity.begin(max ?? owned(gtid), initial || 1)
  }

  #showWorth(count: number): void {
    const [book, worth] = ConfigGlobal.park_exp_book_num
    const label = this.need("txtWorth", Label)
    // The line is visible only for the configured book. With a worth of 50 and a count of 3 it
    // gives 150.
    label.node.active = this.openArgs[0] === book
    label.text = textWith(Texts.GivesExperience, count * worth)
  }

  #use(): void {
    const [gtid, mount] = this.openArgs
    const count = this.#quantity.value
    // The stock is read again here, because it can differ from what it was on opening. A count of
    // 0 gets the same tip, and the view stays open in both cases.
    if (!count || owned(gtid) < count) {
      tip(Texts.TooLittle)
      return
    }
    ISN("ParkingControl").reqCarLevelUp(mount, count)
    this.close()
  }
}
