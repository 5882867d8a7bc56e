import { format } from "../../../base/format"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"

type Prize = Row<"World_boss_rank">

const SLOTS = 4

class PrizeRow extends ListItem<Prize, WorldBossRankRewardView> {
  #slots!: ItemSlots

  override onInit(): void {
    this.#slots = new ItemSlots(this.view, this.need("rewards"), SLOTS)
  }

  override onRender(prize: Prize): void {
    const [from = 0, to = from] = prize.rank
    this.need("place/txtRank", Label).text = from === to ? String(from) : format("%s–%s", from, to)
    this.need("place/own").active = prize === this.view.own
    this.#slots.show(prize.reward_rank)
  }
}

/** What each place on the boss's rank list earns; the player's own is marked. */
export class WorldBossRankRewardView extends BaseView {
  declare openArgs: [rank?: number]
  own?: Prize
  #list!: UIList<PrizeRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), PrizeRow)
    this.closesOn("btnClose", "imgMask")
  }

  override onAfterOpen(): void {
    const [rank = 0] = this.openArgs
    const prizes = configWorld_boss_rank.getDatas() ?? []
    this.own = prizes.find(({ rank: [from = 0, to = from] }) => rank >= from && rank <= to)
    this.#list.datas = prizes
  }
}
