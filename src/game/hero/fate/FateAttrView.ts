import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { FateDataCache } from "./FateDataCache"
import { PLACES } from "./FateDefine"
import { CardLine, linesOf } from "./showCard"

/** The height of a line and of the space around all lines. */
const [LINE, SPACE] = [50, 24]
/** The window is never lower than for this many lines. All lines fit: at most two attributes and 16 skills. */
const LEAST = 5

/** What the worn fate cards give together: attributes and skills. */
export class FateAttrView extends BaseView {
  #lines!: UIList<CardLine>

  override onInit(): void {
    this.#lines = this.addUIList(this.need("root/body/lines", ScrollView), CardLine, false, 0, 0)
  }

  override onAfterOpen(): void {
    const cache = IS(FateDataCache)
    const sums = new Map<number, number>()
    const skills: [id: number, level: number][] = []
    for (const pos of PLACES) {
      const card = cache.GetFateItem(cache.GetPosInfoByPos(pos)?.id ?? 0)
      for (const [id = 0, value = 0] of card?.lv_cfg?.attr ?? []) sums.set(id, (sums.get(id) ?? 0) + value)
      // The same skill of several cards counts several times.
      for (const [id, level] of card?.lv_cfg?.skill ?? []) skills.push([id, level])
      if (card?.skill) skills.push([card.skill.skill_id, card.skill.skill_lv])
    }
    const byId = (pairs: Iterable<[id: number, value: number]>) => [...pairs].sort(([a], [b]) => a - b)
    const lines = linesOf({ attr: byId(sums), skill: byId(skills) })
    this.need("root/body/nodeEmpty").active = !lines.length
    this.need("root/body").height = Math.max(lines.length, LEAST) * LINE + SPACE
    this.#lines.datas = lines
    // The height may differ from the last opening.
    this.#lines.scrollTo(0, 0)
  }
}
