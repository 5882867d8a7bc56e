/*
 * Compares what the card gives at once with what it gives in total, and sells it. `#show` sums
 * rows of the shared cache into the two lists. It runs on opening, and again when the check made
 * every second finds that the day has changed.
 */
import { Label } from "../../../engine/components/Label"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { GoodsCell } from "../../shared/widgets/GoodsCell"

/** Shows what the card gives immediately after the purchase, and in total. */
export class WeeklyCardGainInfoView extends BaseView {
  readonly #cache = ISN("WeeklyCardDataCache")
  #now!: UIList<GoodsCell>
  #all!: UIList<GoodsCell>
  /** The day of the event for which the goods were last shown. */
  #day = 0

  override onInit(): void {
    this.#now = this.addList("now", GoodsCell, { atOnce: true })
    this.#all = this.addList("all", GoodsCell, { atOnce: true })
    this.#now.lackCenter = this.#all.lackCenter = true
    this.onClick("btnBuy", () => {
      const { bundle } = this.#cache
      // Without a bundle there is nothing to pay for, and the window stays open.
      if (!bundle) return
      ISN("PayDataCache").Pay(bundle.id)
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.every(1, () => this.#day !== this.#cache.day && this.#show())
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const { rows, day, bundle } = this.#cache
    this.#day = day
    // On day 3, this sums the rows of days 1 to 3, because missed days can still be claimed after
    // the purchase.
    this.#now.datas = this.#cache.sumOf(rows.filter(row => row.day <= day))
    this.#all.datas = this.#cache.sumOf(rows)
    this.need("btnBuy/Label", Label).text = bundle ? ISN("PayDataCache").GetPriceString(bundle.cost_level) : ""
  }
}
