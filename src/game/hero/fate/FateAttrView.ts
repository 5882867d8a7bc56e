import { FixMath } from "../../../base/FixMath"
import { FATE_PLACES } from "../../../config/contract/fate"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { CardLine, linesOf } from "./showCard"

/** Height of a line. */
const LINE = 50
/** Height of the space around all lines. */
const SPACE = 24
/** The window is never lower than for this many lines. */
const LEAST = 5
/** The window fits this many lines. */
const MOST = 12

/** What the worn fate cards give together: attributes and skills. */
export class FateAttrView extends BaseView {
  #lines!: UIList<CardLine>

  override onInit(): void {
    this.#lines = this.addList("root/body/lines", CardLine, { atOnce: true, scrolls: false })
  }

  override onAfterOpen(): void {
    const cache = ISN("FateDataCache")
    const [sums, levels] = [new Map<number, number>(), new Map<number, number>()]
    const cards = FATE_PLACES.map(pos => cache.GetFateItem(cache.GetPosInfoByPos(pos)?.id ?? 0))
    for (const card of cards) {
      for (const [id, value] of card?.lv_cfg?.attr ?? []) sums.set(id, (sums.get(id) ?? 0) + value)
      // If several cards have the same skill, the level of the first one counts.
      for (const [id, level] of card?.lv_cfg?.skill ?? []) if (!levels.has(id)) levels.set(id, level)
    }
    // Skills from fusions are listed unless a card's level already gives them.
    for (const card of cards)
      if (card?.skill && !levels.has(card.skill.skill_id)) levels.set(card.skill.skill_id, card.skill.skill_lv)
    const byId = (pairs: ReadonlyMap<number, number>) => [...pairs].sort(([a], [b]) => a - b)
    const lines = linesOf({ attr: byId(sums), skill: byId(levels) })
    this.need("root/body/nodeEmpty").active = !lines.length
    this.need("root/body").height = FixMath.clamp(lines.length, LEAST, MOST) * LINE + SPACE
    this.#lines.datas = lines
    // The height may differ from the last opening.
    this.#lines.scrollTo(0, 0)
  }
}
