import { RankBoardView } from "../../people/rank/public/RankBoardView"
import { ActivityType } from "../framework/ActivityDefine"

/** Who has flown furthest. */
export class ActivityFlappyFrogRankView extends RankBoardView {
  protected override readonly podium = 0
  protected override readonly listFrom = 0

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showRows([])
    this.showOwn({})
    if (this.rankType) this.ask(1)
  }

  protected override get rankType(): number {
    return ISN("ActivityDataCache").GetActivityInfo(ActivityType.FrogFlappy)?.roundCfg?.rank_id ?? 0
  }

  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 0
  }

  protected override onRanks(): void {
    const record = ISN("RankModel").GetRankInfoByType(this.rankType)
    if (!record) return
    this.showRows(record.rank_list)
    this.showOwn(record.my_info ?? {})
  }
}
