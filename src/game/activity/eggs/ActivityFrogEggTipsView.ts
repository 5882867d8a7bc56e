/*
 * Lists the prizes of one egg floor with their chances. The floor and the chosen wish come from
 * the egg cache, the rows from the weight table, and each chance from a row's weight and the sum
 * of all weights on that floor. Without egg info it shows floor 1.
 */
import { percent } from "../../../base/numbers"
import type { ActivityType } from "../../../config/contract/activities"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { shareOf } from "../../shared/ladder/lineOf"
import { RateRow } from "../common/EventRatesView"
import { rowsOnFloor } from "./EggDataCache"

/** The chances of the prizes on the current floor of golden eggs. */
export class ActivityFrogEggTipsView extends BaseView {
  declare openArgs: [type: ActivityType]
  #list!: UIList<RateRow>

  override onInit(): void {
    this.#list = this.addList("scroll", RateRow)
  }

  override onAfterOpen(): void {
    const [type] = this.openArgs
    const { ceng = 1, choose_goods } = ISN("EggDataCache").getEggInfo(type) ?? {}
    const rows = rowsOnFloor(type, ceng, configBreak_gold_egg_weight.rows)
    const total = rows.reduce((sum, { weight }) => sum + weight, 0)
    // Once a wish is chosen, its goods replace the reward of the first row, which keeps its own
    // weight. A share of 0.125 reaches `percent` as "12.50".
    this.#list.datas = rows.map(({ reward: [gtid = 0, count = 0], weight }, i) => ({
      ...(i || !choose_goods ? { gtid, count } : { gtid: choose_goods.gtid, count: choose_goods.num }),
      share: percent((shareOf(weight, total) * 100).toFixed(2)),
    }))
  }
}
