/*
 * Fills the shared rank board with the ranking of the flying game. The rank type comes from the
 * settings of the activity's current round. On opening, the view empties the board and requests
 * page 1, and `onRankUpdate` later shows the rows and the player's own record from `RankModel`.
 */
import type { RankRow } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { StringUtil } from "../../../core/util/StringUtil"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { RankBoardView } from "../../people/rank/public/RankBoardView"
import { ownHead, showRankHead } from "../../shared/widgets/heads"
import { showRankNumber } from "../../shared/widgets/medals"

/** The ranking of the flying game. */
export class ActivityFlappyFrogRankView extends RankBoardView {
  protected override readonly podiumSize = 0
  protected override readonly listFrom = 0

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showRows([])
    this.showOwn({})
    // The type is 0 if the activity or its round settings are missing. Then nothing is requested
    // and the board stays empty.
    if (this.rankType) this.requestPage(1)
  }

  override scoreText(score: number): string {
    return `${configRanktype.getDataByKey(this.rankType)?.prefix ?? ""}${super.scoreText(score)}`
  }

  /** Shows all ranks as numbers, also the first three. */
  override showExtras(row: Node, { rank, serv_id }: RankRow): void {
    this.showRealm(row, StringUtil.GetServNameById(serv_id))
    showRankNumber(need(row, "place"), rank)
  }

  override showPicture(frame: Node, { head }: Pick<RankRow, "head">): void {
    // Sets the frame to 0 in a copy, so that the received record keeps its own.
    showRankHead(this, frame, head && { ...head, frame_id: 0 })
  }

  protected override showOwn(own: Partial<RankRow>): void {
    super.showOwn(own)
    const row = this.need("content/meRank")
    this.showPicture(need(row, "imgFrame"), { head: ownHead() })
    showRankNumber(need(row, "place"), own.rank ?? 0)
    // The realm and the head come from the player's own data, because `own` can be empty, as it is
    // on opening.
    this.showRealm(row, StringUtil.GetServNameById(ISN("RoleDataCache").GetServerId()))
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
