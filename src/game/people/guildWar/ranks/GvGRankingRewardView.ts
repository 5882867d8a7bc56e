/*
 * Shows the prizes for weekly ranks in a chosen league, with one row of tabs for guilds and
 * players and another for the leagues. Both rows lead to `#choose`, which keeps the choice of the
 * other row, and `show` then reads both. Prizes come from the config row of the chosen league.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GvGWeekRankType } from "../../../../config/contract/guildWar"
import { Label } from "../../../../engine/components/Label"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { leagueTabs } from "../leagueTabs"
import { WeekBoardView } from "./WeekBoardView"
import { prizesOf } from "./warTerm"

/**
 * Leagues count from 1, so the 0 only fills the first place: league 3 gets `GoldLeague`.
 */
const titles = [0, Texts.PaperLeague, Texts.SilverLeague, Texts.GoldLeague, Texts.CrownLeague]
type Tab = "guild" | "role"

/** The rewards for weekly ranks in each league. The podium is only filled for the league of the player's guild. */
export class GvGRankingRewardView extends WeekBoardView {
  #tabs!: TabRow<Tab>
  #leagues!: TabRow

  override onInit(): void {
    super.onInit()
    this.#tabs = new TabRow(this, "content/tabs/", ["guild", "role"], tab => this.#choose(tab))
    this.#leagues = leagueTabs(this, "content/leagues", league => this.#choose(this.#tabs.current, league))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // A guild without a league starts on league 1. Its `curRanking` is still 0, so `isOwn` is
    // false there and the ranks stay empty.
    this.#choose("guild", ISN("GvGDataCache").curRanking || 1)
  }

  #choose(tab: Tab, league = this.#leagues.current): void {
    this.#tabs.choose(tab)
    this.#leagues.choose(league)
    this.need("content/title/imgTitle/txtTitle", Label).text = GetLanguage_UI(titles[league] ?? 0)
    this.show()
    this.scrollToTop()
  }

  protected override show(): void {
    const row = configFamiliybrawl_rank.getDataByKey(this.#leagues.current)
    const isOwn = this.#leagues.current === ISN("GvGDataCache").curRanking
    if (this.#tabs.current === "guild") this.showWeek(GvGWeekRankType.Guild, prizesOf(row?.family_rank_reward), isOwn)
    else this.showWeek(GvGWeekRankType.Player, prizesOf(row?.self_rank_reward), isOwn)
  }
}
