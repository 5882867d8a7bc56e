/*
 * Shows an activity's ranking together with its prizes, and splits the content nodes over tabs.
 * Opening clears the rows left from before, draws the prizes from the rank already in the cache,
 * selects the first tab and then requests page 1. When the ranking data changes, the rows, the
 * player's own row and the prizes are drawn again from the record in the cache. Subclasses supply
 * the activity type and the node names of each tab.
 */
import type { ActivityType } from "../../../config/contract/activities"
import type { UIList } from "../../../ui/list/UIList"
import { TabRow } from "../../../ui/widgets/TabRow"
import { type Prize, PrizeRow, prizeOf } from "../../people/rank/public/Prizes"
import { RankBoardView } from "../../people/rank/public/RankBoardView"
import { runClock, timeLeftText } from "./clock"
import { prizesOf } from "./rankPrizes"

/** The ranking of an activity and its prizes on tabs: `tab0`, `tab1` … Its prefab is a `RankBoard`. */
export abstract class RankTabsView extends RankBoardView {
  protected abstract readonly type: ActivityType
  /** The names of the nodes in `content` that each tab shows. */
  protected abstract readonly pages: readonly (readonly string[])[]
  prizes!: UIList<PrizeRow>
  own?: Prize
  protected tabs!: TabRow

  override onInit(): void {
    super.onInit()
    this.prizes = this.addList("content/prizes", PrizeRow)
    this.tabs = new TabRow(this, "content/tabs/tab", this.pages.keys(), tab => this.turnTo(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    runClock(this, () => this.timeLeft(), "content/time/txtTime")
    this.showRows([])
    this.showOwn({})
    this.showPrizes()
    this.turnTo(0)
    if (this.rankType) this.requestPage(1)
  }

  protected timeLeft(): string {
    return timeLeftText(this.type)
  }

  /**
   * The ranking comes from the activity's current round. 0 means that there is none, and then
   * opening requests no page.
   */
  protected override get rankType(): number {
    return ISN("ActivityDataCache").GetActivityInfo(this.type)?.roundCfg?.rank_id ?? 0
  }

  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 0
  }

  override scoreText(score: number): string {
    return `${configRanktype.getDataByKey(this.rankType)?.prefix ?? ""}${super.scoreText(score)}`
  }

  protected override onRankUpdate(): void {
    const record = ISN("RankModel").GetRankInfoByType(this.rankType)
    if (!record) return
    this.showRows(record.rank_list)
    this.showOwn(record.my_info ?? {})
    this.showPrizes(record.my_info?.rank)
  }

  protected prizesNow(): Prize[] {
    return prizesOf(this.type)
  }

  /**
   * An `ownRank` of undefined also falls back to the cached rank, and then to 0, so `onRankUpdate`
   * may pass a missing rank.
   */
  protected showPrizes(ownRank = ISN("RankModel").GetRankInfoByType(this.rankType)?.my_info?.rank ?? 0): void {
    const prizes = this.prizesNow()
    this.own = prizeOf(prizes, ownRank)
    this.prizes.datas = prizes
  }

  /**
   * Goes through the names of all pages, each once, so a node shared by several tabs stays visible
   * on each of them. With pages [["a", "b"], ["b"]], tab 1 hides "a" and shows "b".
   */
  protected turnTo(tab: number): void {
    this.tabs.choose(tab)
    for (const name of new Set(this.pages.flat())) this.need(`content/${name}`).active = this.pages[tab]!.includes(name)
  }
}
