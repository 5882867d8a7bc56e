import type { RankRow } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { RankBoardView } from "../../people/rank/public/RankBoardView"
import { withRealm } from "../common/EventRankView"
import { ActivityType } from "../framework/ActivityDefine"

/** The ranking of the flying game. */
export class ActivityFlappyFrogRankView extends RankBoardView {
  protected override readonly podiumSize = 0
  protected override readonly listFrom = 0

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showRows([])
    this.showOwn({})
    if (this.rankType) this.requestPage(1)
  }

  override scoreText(score: number): string {
    return `${configRanktype.getDataByKey(this.rankType)?.prefix ?? ""}${super.scoreText(score)}`
  }

  override showExtras(row: Node, { name, serv_id }: RankRow): void {
    need(row, "name", Label).text = withRealm(name, serv_id)
  }

  protected override showOwn(own: Partial<RankRow>): void {
    super.showOwn(own)
    const role = ISN("RoleDataCache")
    this.need("content/meRank/name", Label).text = withRealm(role.GetRoleName(), role.GetServerId())
  }

  protected override get rankType(): number {
    return ISN("ActivityDataCache").GetActivityInfo(ActivityType.FrogFlappy)?.roundCfg?.rank_id ?? 0
  }

  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 0
  }

  protected override onRankUpdate(): void {
    const record = ISN("RankModel").GetRankInfoByType(this.rankType)
    if (!record) return
    this.showRows(record.rank_list)
    this.showOwn(record.my_info ?? {})
  }
}
