import { RankBoardView } from "../../people/rank/public/RankBoardView"

const HOUSE_OF_CARDS = 1015

/** Who has come how high in the house of cards. */
export class FateGungeonRankView extends RankBoardView {
  protected override readonly rankType = HOUSE_OF_CARDS
  protected override readonly hasWings = false
  protected override readonly listFrom = 0

  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(HOUSE_OF_CARDS)?.max_page ?? 1
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showRows([])
    this.showOwn({})
    this.ask(1)
  }

  override scoreText(score: number): string {
    return (configRanktype.getDataByKey(HOUSE_OF_CARDS)?.prefix ?? "") + super.scoreText(score)
  }

  protected override onRanks(): void {
    const ranks = ISN("RankModel").GetRankInfoByType(HOUSE_OF_CARDS)
    if (!ranks) return
    this.showRows(ranks.rank_list)
    this.showOwn(ranks.my_info ?? {})
  }
}
