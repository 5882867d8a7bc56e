import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"

/** Chances of a quality at the current and the next level, in units of 0.001 %. */
export type Chance = readonly [quality: number, now: number, next?: number]

const FIRST_BOUND = 6
const QUALITIES = 9

class ChanceRow extends ListItem<Chance> {
  override onRender([quality, now, next]: Chance): void {
    const colour = configColor.getDataByKey(quality)
    this.view.loadIcon(this.need("imgBadge", Sprite), "farm_statue", `jy_png_${colour?.statue_name ?? ""}`)
    this.need("txtName", Label).text = colour?.name ?? ""
    this.need("txtNow", Label).text = chanceOf(now)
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
    const isTop = level >= maxLevel
    this.need("txtLevel", Label).text = textWith(isTop ? Texts.HighestLevel : Texts.LevelIs, level)
    this.need("txtNext", Label).text = isTop ? "" : textWith(Texts.LevelIs, level + 1)
    this.#list.datas = chancesAt(level, isTop)
  }
}

/** Returns the first six qualities, or all up to the one above the best quality of the next level. */
export function chancesAt(level: number, isTop: boolean): Chance[] {
  const current = configStatue_level.getDataByKey(level)?.pro_quality ?? []
  if (isTop) return current.map(([quality, weight]) => [quality, weight])
  const next = configStatue_level.getDataByKey(level + 1)?.pro_quality ?? []
  const rows: Chance[] = []
  let bound = FIRST_BOUND
  for (let i = 0; i < QUALITIES; i++) {
    const [quality = i + 1, now = 0] = current[i] ?? []
    const [nextQuality = i + 1, then = 0] = next[i] ?? []
    if (nextQuality > bound && !then) break
    if (nextQuality >= bound && then) bound++
    rows.push([quality, now, then])
  }
  return rows
}

function chanceOf(weight: number): string {
  return percent((weight * 0.001).toFixed(2))
}
