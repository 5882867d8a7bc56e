import { Label } from "../../../../engine/components/Label"
import { GvGDataCache } from "../GvGDataCache"
import { GvGWeekRankType } from "../GvGDefine"
import { chooseTab, leagueTabs } from "../leagueTabs"
import { WeekBoardView } from "./WeekBoardView"
import { prizesOf } from "./warTerm"

const titles = [0, 999000220, 999000216, 999000214, 999000212]
const LEAGUES = "content/leagues"
type Tab = "guild" | "role"

/** What places earn in each league. Who holds them is told of the own only. */
export class GvGRankingRewardView extends WeekBoardView {
  #tab: Tab = "guild"
  #league = 1

  override onInit(): void {
    super.onInit()
    for (const tab of ["guild", "role"] as const) this.onClick(`content/tabs/${tab}`, () => this.#choose(tab))
    leagueTabs(this, LEAGUES, league => this.#choose(this.#tab, league))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#choose("guild", IS(GvGDataCache).curRanking || 1)
  }

  #choose(tab: Tab, league = this.#league): void {
    this.#tab = tab
    this.#league = league
    this.showTab(tab)
    chooseTab(this, LEAGUES, league)
    this.need("content/title/imgTitle/txtTitle", Label).text = GetLanguage_UI(titles[league] ?? 0)
    this.show()
  }

  protected override show(): void {
    const row = configFamiliybrawl_rank.getDataByKey(this.#league)
    const isOwn = this.#league === IS(GvGDataCache).curRanking
    if (this.#tab === "guild") this.showWeek(GvGWeekRankType.Guild, prizesOf(row?.family_rank_reward), isOwn)
    else this.showWeek(GvGWeekRankType.Player, prizesOf(row?.self_rank_reward), isOwn)
  }
}
