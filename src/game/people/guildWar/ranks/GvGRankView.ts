/*
 * Shows this week's ranks of guilds and players on two tabs, without prizes. On opening, the base
 * class requests both lists, then the title is set by the league of the guild and the guild tab is
 * chosen. `show` draws what has arrived so far, and the base class calls it again for each list
 * that comes in.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GvGWeekRankType } from "../../../../config/contract/guildWar"
import { Label } from "../../../../engine/components/Label"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { WeekBoardView } from "./WeekBoardView"

/** Titles by league. The first is for guilds without a league. */
const titles = [Texts.ThisWeeksRanks, Texts.PaperLeague, Texts.SilverLeague, Texts.GoldLeague, Texts.CrownLeague]
/**
 * The keys must match the tab names in the prefab.
 */
const tabs = { guild: GvGWeekRankType.Guild, role: GvGWeekRankType.Player } as const
type Tab = keyof typeof tabs

/** The rank lists of this week. */
export class GvGRankView extends WeekBoardView {
  #tabs!: TabRow<Tab>

  override onInit(): void {
    super.onInit()
    this.#tabs = new TabRow(this, "content/tabs/", Object.keys(tabs) as Tab[], tab => this.#choose(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.need("content/title/imgTitle/txtTitle", Label).text = GetLanguage_UI(titles[ISN("GvGDataCache").curRanking]!)
    this.#choose("guild")
  }

  #choose(tab: Tab): void {
    this.#tabs.choose(tab)
    this.show()
    this.scrollToTop()
  }

  protected override show(): void {
    this.showWeek(tabs[this.#tabs.current])
  }
}
