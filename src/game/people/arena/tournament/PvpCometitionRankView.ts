import type { RankRow } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { RankList } from "../../../../config/contract/ranks"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { showRules } from "../../../shared/message/showRules"
import { showMedal } from "../../../shared/widgets/medals"
import { RankBoardView } from "../../rank/public/RankBoardView"

/** Under `extra`. */
const GRADE = 11
/** Later places are not told. */
const TOLD = 100

/** Who leads all realms in the tournament. */
export class PvpCometitionRankView extends RankBoardView {
  override poolTime = 3000
  protected override readonly rankType = RankList.Tournament
  override readonly opensRows = true

  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(RankList.Tournament)?.max_page ?? 1
  }

  override onInit(): void {
    super.onInit()
    this.onClick("content/btnHelp", () => showRules(Texts.TournamentRankRules, Texts.Rules))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showRows([])
    this.#showMine(null)
    this.onRankUpdate()
    this.requestPage(1)
  }

  /** Points count within a grade only. */
  override scoreText(): string {
    return ""
  }

  override showExtras(node: Node, row: RankRow): void {
    if (row.rank > TOLD) showMedal(need(node, "place"), 0)
    this.showTitle(node, titleOf(row))
  }

  protected override showPodiumExtras(node: Node, row?: RankRow): void {
    this.showPodiumTitle(node, titleOf(row), row)
  }

  protected override onRankUpdate(): void {
    const ranks = ISN("RankModel").GetRankInfoByType(RankList.Tournament)
    if (!ranks) return
    this.showRows(ranks.rank_list)
    this.#showMine(ranks.my_info)
  }

  #showMine(row: RankRow | null): void {
    const own = this.need("content/meRank")
    this.showOwn(row ?? {})
    const rank = row?.rank ?? 0
    if (rank > TOLD) showMedal(need(own, "place"), 0)
    this.showTitle(own, titleOf(row))
  }
}

/** The title that comes with somebody's grade. */
function titleOf(row: RankRow | null | undefined): number {
  const grade = row?.extra.find(({ k }) => k === GRADE)?.v ?? 0
  return configCross_pvp_grade.getDataByKey(grade)?.title ?? 0
}
