import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { type Prize, PrizeRow, prizeOf } from "../../people/rank/public/Prizes"

/** Lists the prizes for each rank in the fight against the world boss, and marks the player's own. */
export class WorldBossRankRewardView extends BaseView {
  declare openArgs: [rank?: number]
  own?: Prize
  #list!: UIList<PrizeRow>

  override onInit(): void {
    this.#list = this.addList("scroll", PrizeRow)
  }

  override onAfterOpen(): void {
    const rows = configWorld_boss_rank.rows
    const prizes = rows.map(({ rank, reward_rank: goods }, i) => ({
      rank,
      // The last range has no end.
      show: i === rows.length - 1 ? `${rank[0]}+` : "",
      goods,
    }))
    this.own = prizeOf(prizes, this.openArgs[0] ?? 0)
    this.#list.datas = prizes
  }
}
