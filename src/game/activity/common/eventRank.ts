import type { Row } from "../../../config/Tables"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { type Prize, PrizeRow, prizeOf } from "../../shared/rank/Prizes"
import { RankBoardView } from "../../shared/rank/RankBoardView"
import { runClock, timeOf } from "./clock"

const [RANKS, PRIZES] = [0, 1]

/** Who leads in the activity that it is opened with, and what that brings. Its prefab is a `RankPage`. */
export function eventRank() {
  return class extends RankBoardView {
    declare openArgs: [type: number]
    prizes!: UIList<PrizeRow>
    own?: Prize

    override onInit(): void {
      super.onInit()
      this.prizes = this.addUIList(this.need("content/prizes", ScrollView), PrizeRow)
      for (const tab of [RANKS, PRIZES]) this.onClick(`content/tabs/tab${tab}`, () => this.turnTo(tab))
    }

    override onAfterOpen(): void {
      super.onAfterOpen()
      const [type] = this.openArgs
      runClock(this, () => timeOf(type), "content/time/txtTime")
      this.showRows([])
      this.showOwn({})
      this.turnTo(RANKS)
      if (this.rankType) this.ask(1)
    }

    override get rankType(): number {
      return ISN("ActivityDataCache").GetActivityInfo(this.openArgs[0])?.roundCfg?.rank_id ?? 0
    }

    override get maxPage(): number {
      return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 0
    }

    override scoreText(score: number): string {
      return `${configRanktype.getDataByKey(this.rankType)?.prefix ?? ""}${super.scoreText(score)}`
    }

    override onRanks(): void {
      const record = ISN("RankModel").GetRankInfoByType(this.rankType)
      if (!record) return
      this.showRows(record.rank_list)
      this.showOwn(record.my_info ?? {})
      const prizes = prizesOf(this.openArgs[0])
      this.own = prizeOf(prizes, record.my_info?.rank ?? 0)
      this.prizes.datas = prizes
    }

    turnTo(tab: number): void {
      this.need("content/rankList").active = tab === RANKS
      this.need("content/prizes").active = tab === PRIZES
      for (const other of [RANKS, PRIZES]) {
        this.need(`content/tabs/tab${other}/normal`).active = other !== tab
        this.need(`content/tabs/tab${other}/selected`).active = other === tab
      }
    }
  }
}

/** What the places of an activity's round bring, from the first on. */
function prizesOf(type: number): Prize[] {
  const { group_id } = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg ?? {}
  const isOwn = (row: Row<"Activity_rank_reward">) => row.type === type && row.group_id === group_id
  return (configActivity_rank_reward.getDatas() ?? [])
    .filter(isOwn)
    .map(({ rank_range, rank_reward }) => ({ rank: rank_range, goods: rank_reward }))
    .sort((a, b) => a.rank[0]! - b.rank[0]!)
}
