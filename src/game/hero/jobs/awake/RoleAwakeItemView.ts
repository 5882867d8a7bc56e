/*
 * Previews how many splinters a chosen number of stones gives, then sends the exchange request and
 * closes. Opening puts the two item ids into the grids and hands the owned stones to the quantity
 * widget, whose callback writes both amounts.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { Quantity } from "../../../../ui/widgets/Quantity"
import { owned } from "../../../shared/prices"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"

const STONE = ConfigGlobal.jobs_wakeup_cost[0][0]
const [SPLINTER, EACH] = ConfigGlobal.jobs_wakeup_props_convert[0]

/** Converts spare awakening stones into splinters, which raise imprints. */
export class RoleAwakeItemView extends BaseView {
  #from!: ItemGrid
  #to!: ItemGrid
  #quantity!: Quantity

  override onInit(): void {
    this.#from = new ItemGrid(this, this.need("from"))
    this.#to = new ItemGrid(this, this.need("to"))
    // The callback keeps both grids in the table's ratio: if EACH were 10, a count of 3 would show
    // 3 and 30.
    this.#quantity = new Quantity(this, count => {
      this.#from.SetItemNum(count, true)
      this.#to.SetItemNum(count * EACH, true)
    })
    this.onClick("btnSure", () => this.#convert())
  }

  override onAfterOpen(): void {
    this.#from.SetItemId(STONE)
    this.#to.SetItemId(SPLINTER)
    this.#quantity.begin(owned(STONE))
  }

  #convert(): void {
    // Counted again here, because `begin` got the number at opening.
    const stones = owned(STONE)
    if (!stones || stones < this.#quantity.value) {
      tip(Texts.TooLittle)
      return
    }
    roleControl.send_37_5(this.#quantity.value)
    this.close()
  }
}
