/*
 * Fills the window with the odds of one pool at one level, read from `configCard_pool`. Opening
 * the window and tapping either button lead to `#show`, which remembers the level on display.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"

const ROWS = Array.from({ length: 9 }, (_, i) => i)

/** Shows the chance of each quality at a level of a pool. */
export class PoolInfoView extends BaseView {
  declare openArgs: [pool: number, level: number]
  #pool = 0
  #level = 1

  override onInit(): void {
    this.onClick("btnMinus", () => this.#show(this.#level - 1))
    this.onClick("btnAdd", () => this.#show(this.#level + 1))
  }

  override onAfterOpen(): void {
    const [pool, level] = this.openArgs
    this.#pool = pool
    this.#show(level)
  }

  #show(level: number): void {
    const row = configCard_pool.getDataByKeys("type", this.#pool, "level", level)
    // Past the first or last level there is no row, so the tap changes nothing and `#level` stays
    // valid.
    if (!row) return
    this.#level = level
    this.need("txtLevel", Label).text = GetLanguage(Texts.LevelPrefix) + level
    const sum = row.group.reduce((total, [, weight]) => total + weight, 0)
    for (const i of ROWS) {
      const weight = row.group[i]?.[1] ?? 0
      this.need(`odds/row${i + 1}/txtName`, Label).text = configColor.getDataByKey(i + 1)?.name ?? ""
      // Weights 1 and 3 give 25 and 75. A weight of 0 skips the division.
      this.need(`odds/row${i + 1}/txtRate`, Label).text = percent(weight && (100 * weight) / sum)
    }
  }
}
