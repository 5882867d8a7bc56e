/*
 * Shows the ranking of the fate dungeon on the shared ranking board. Opening empties the board and
 * requests the first page; the update handler later fills it from RankModel.
 */
import type { RankRow } from "../../../../build/generated/messages"
import { RankList } from "../../../config/contract/ranks"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { RankBoardView } from "../../people/rank/public/RankBoardView"
import { DEFAULT_DRESS } from "../role/RoleDefine"

/** Ranking by the highest cleared floor of the fate dungeon. */
export class FateGungeonRankView extends RankBoardView {
  protected override readonly rankType = RankList.HouseOfCards
  protected override readonly hasWings = false
  protected override readonly dress = DEFAULT_DRESS
  protected override readonly listFrom = 0

  protected override get maxPage(): number {
    // Counts as one page as long as the model has no ranking.
    return ISN("RankModel").GetRankInfoByType(RankList.HouseOfCards)?.max_page ?? 1
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showRows([])
    this.showOwn({})
    this.requestPage(1)
  }

  override scoreText(score: number): string {
    // Puts the prefix from the table before the usual text. Without a row, the usual text stands
    // alone.
    return (configRanktype.getDataByKey(RankList.HouseOfCards)?.prefix ?? "") + super.scoreText(score)
  }

  protected override showPodiumExtras(place: Node, row?: RankRow): void {
    // An empty podium place shows a score of 0. Places with a row are left untouched here.
    if (!row) need(place, "score", Label).text = this.scoreText(0)
  }

  protected override onRankUpdate(): void {
    const ranks = ISN("RankModel").GetRankInfoByType(RankList.HouseOfCards)
    if (!ranks) return
    this.showRows(ranks.rank_list)
    // A player without an entry gets the same empty row as on opening.
    this.showOwn(ranks.my_info ?? {})
  }
}
