/*
 * Compares the chances of the qualities at the statue's level with those at the next one. Opening
 * sets the headings and hands the entries from `chancesAt` to the list, whose rows turn the
 * weights into percentages.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { type Chance, chancesAt } from "./chancesAt"

class ChanceRow extends ListItem<Chance> {
  override onRender([quality, now, next]: Chance): void {
    const colour = configColor.getDataByKey(quality)
    this.view.loadIcon(this.need("imgBadge", Sprite), "farm_statue", `jy_png_${colour?.statue_name ?? ""}`)
    this.need("txtName", Label).text = colour?.name ?? ""
    this.need("txtNow", Label).text = chanceOf(now)
    // An entry without a next weight leaves the column blank, whereas a weight of 0 is still
    // written as a chance.
    this.need("txtNext", Label).text = next === undefined ? "" : chanceOf(next)
  }
}

/** Lists the chance of each quality. */
export class StatueDetailView extends BaseView {
  declare openArgs: [{ level: number; maxLevel: number }]
  override poolTime = 3000
  #list!: UIList<ChanceRow>

  override onInit(): void {
    this.#list = this.addList("scroll", ChanceRow)
  }

  override onAfterOpen(): void {
    const [{ level, maxLevel }] = this.openArgs
    // At the highest level there is no next one, so the second heading is blank. Level 4 of 5
    // shows 4 and 5.
    const isTop = level >= maxLevel
    this.need("txtLevel", Label).text = textWith(isTop ? Texts.HighestLevel : Texts.LevelIs, level)
    this.need("txtNext", Label).text = isTop ? "" : textWith(Texts.LevelIs, level + 1)
    this.#list.datas = chancesAt(level, isTop)
  }
}

/**
 * Weights are thousandths of a percent: 2500 becomes "2.50" before `percent` formats it, and
 * 100000 is certainty.
 */
function chanceOf(weight: number): string {
  return percent((weight * 0.001).toFixed(2))
}
