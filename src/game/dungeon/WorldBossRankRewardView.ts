/*
 * Lists the rows of the World_boss_rank table and marks the one whose range holds the rank passed
 * on opening. The view looks that row up first and keeps it in a field, which the list items read
 * back through their view while they render.
 */
import { format } from "../../base/format"
import type { Row } from "../../config/Tables"
import { Label } from "../../engine/Label"
import { ScrollView } from "../../engine/ScrollView"
import { ListItem } from "../../ui/list/ListItem"
import type { UIList } from "../../ui/list/UIList"
import { BaseView } from "../../ui/view/BaseView"
import { ItemGrid } from "../../ui/widgets/ItemGrid"

type Prize = Row<"World_boss_rank">

const SLOTS = [0, 1, 2, 3]

class PrizeRow extends ListItem<Prize, WorldBossRankRewardView> {
  #slots: ItemGrid[] = []

  override onInit(): void {
    this.#slots = SLOTS.map(i => new ItemGrid(this.view, this.need(`rewards/item${i}`)))
  }

  override onRender(prize: Prize): void {
    // A rank with one number is a range of one place: [1] shows "1", while [4, 10] shows "4–10".
    const [from = 0, to = from] = prize.rank
    this.need("place/txtRank", Label).text = from === to ? String(from) : format("%s–%s", from, to)
    // Compares by reference, which works because the view picks its own row from the same array
    // that fills the list.
    this.need("place/own").active = prize === this.view.own
    for (const [i, slot] of this.#slots.entries()) {
      const [gtid = 0, num = 0] = prize.reward_rank[i] ?? []
      slot.node.active = gtid > 0
      if (gtid) slot.SetItemId(gtid, num)
    }
  }
}

/** What each place on the boss's rank list earns; the player's own is marked. */
export class WorldBossRankRewardView extends BaseView {
  own?: Prize
  #list!: UIList<PrizeRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), PrizeRow)
    for (const path of ["btnClose", "imgMask"]) this.onClick(path, () => this.close())
  }

  override onAfterOpen(): void {
    const [rank = 0] = this.openArgs as [number?]
    const prizes = configWorld_boss_rank.getDatas() ?? []
    // Has to be set before the list gets its data, because rendering reads it.
    this.own = prizes.find(({ rank: [from = 0, to = from] }) => rank >= from && rank <= to)
    this.#list.datas = prizes
  }
}
