import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { WeeklyCardDataCache } from "./WeeklyCardDataCache"

/** Shows what the card gives immediately after the purchase, and in total. */
export class WeeklyCardGainInfoView extends BaseView {
  readonly #cache = IS(WeeklyCardDataCache)
  #now!: UIList<GoodsCell>
  #all!: UIList<GoodsCell>

  override onInit(): void {
    this.#now = this.addUIList(this.need("now", ScrollView), GoodsCell, true, 0, 0)
    this.#all = this.addUIList(this.need("all", ScrollView), GoodsCell, true, 0, 0)
    this.#now.lackCenter = this.#all.lackCenter = true
    this.onClick("btnBuy", () => {
      const { bundle } = this.#cache
      if (!bundle) return
      ISN("PayDataCache").Pay(bundle.id)
      this.close()
    })
  }

  override onAfterOpen(): void {
    const { rows, day, bundle } = this.#cache
    this.#now.datas = this.#cache.sumOf(rows.filter(row => row.day <= day))
    this.#all.datas = this.#cache.sumOf(rows)
    this.need("btnBuy/Label", Label).text = bundle ? ISN("PayDataCache").GetPriceString(bundle.cost_level) : ""
  }
}
