import type { RankRow } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GRADE_KEY, RankList } from "../../../../config/contract/ranks"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { showRules } from "../../../shared/message/showRules"
import { showMedal, showRankNumber } from "../../../shared/widgets/medals"
import { RankBoardView } from "../../rank/public/RankBoardView"

/** The additional height of titles on the podium, so that they don't touch tall hats. */
const ABOVE_HATS = 14
/** Higher ranks are not shown as numbers. */
const LAST_SHOWN_RANK = 100

/** The rank list of the tournament. */
export class PvpCometitionRankView extends RankBoardView {
  override poolTime = 3000
  protected override readonly rankType = RankList.Tournament
  override readonly opensRows = true

  protected override get maxPage(): number {
    const ranks = ISN("RankModel").GetRankInfoByType(RankList.Tournament)
    return ranks && ranks.rank_list.length < ranks.total_num ? ranks.max_page : 1
  }

  override onInit(): void {
    super.onInit()
    this.onClick("content/btnHelp", () => showRules(Texts.TournamentRankRules))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showRows([])
    this.#showOwnRow(null)
    this.onRankUpdate()
    this.requestPage(1)
  }

  /** Scores are hidden, because they only compare players of the same grade. */
  override scoreText(): string {
    return ""
  }

  override showExtras(node: Node, row: RankRow): void {
    if (row.rank > LAST_SHOWN_RANK) showMedal(need(node, "place"), 0)
    this.showTitle(node, titleOf(row))
  }

  protected override showPodiumExtras(node: Node, row?: RankRow): void {
    this.showPodiumTitle(node, titleOf(row))
    need(node, "imgTitle").y += ABOVE_HATS
  }

  protected override onRankUpdate(): void {
    const ranks = ISN("RankModel").GetRankInfoByType(RankList.Tournament)
    if (!ranks) return
    this.showRows(ranks.rank_list)
    this.#showOwnRow(ranks.my_info)
  }

  #showOwnRow(row: RankRow | null): void {
    const own = this.need("content/meRank")
    this.showOwn(row ?? {})
    const rank = row?.rank ?? 0
    showRankNumber(need(own, "place"), rank > LAST_SHOWN_RANK ? 0 : rank)
    this.showTitle(own, titleOf(row))
  }
}

/** Returns the title of the player's grade, 0 for none. */
function titleOf(row: RankRow | null | undefined): number {
  const grade = row?.extra.find(({ k }) => k === GRADE_KEY)?.v ?? 0
  return configCross_pvp_grade.getDataByKey(grade)?.title ?? 0
}
