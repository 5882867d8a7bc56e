/*
 * Shows the prizes for guild ranks, for player ranks and for single battles on three tabs. The
 * first two pass prizes from the league's config row to `showWeek`, while the third hides the
 * parts of the board and shows the win and loss rewards. `#choose` sets the tab before it calls
 * `show`, which reads it. The base class also calls `show` when weekly ranks arrive.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GvGWeekRankType } from "../../../../config/contract/guildWar"
import { Label } from "../../../../engine/components/Label"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { WeekBoardView } from "./WeekBoardView"
import { prizesOf, warTerm } from "./warTerm"

/** Titles by league. The first is for guilds without a league. */
const titles = [
  Texts.ThisWeeksPrizes,
  Texts.PrizesPaperLeague,
  Texts.PrizesSilverLeague,
  Texts.PrizesGoldLeague,
  Texts.PrizesCrownLeague,
]
const tabs = ["guild", "role", "battle"] as const
type Tab = (typeof tabs)[number]

/** The rewards in the league of the player's guild: for weekly ranks and for each battle. */
export class GvGRankRewardView extends WeekBoardView {
  #tabs!: TabRow<Tab>

  override onInit(): void {
    super.onInit()
    this.#tabs = new TabRow(this, "content/tabs/", tabs, tab => this.#choose(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // Changing tabs doesn't affect these rewards, so they are filled once per opening. Without a
    // term both rows are empty.
    const { win_reward = [], lose_reward = [] } = warTerm() ?? {}
    new ItemSlots(this, this.need("content/battle/won/rewards")).show(win_reward)
    new ItemSlots(this, this.need("content/battle/lost/rewards")).show(lose_reward)
    this.#choose("guild")
  }

  #choose(tab: Tab): void {
    this.#tabs.choose(tab)
    // League 0 gives `ThisWeeksPrizes` and league 2 gives `PrizesSilverLeague`. The battle tab has
    // the same title in all leagues.
    const title = tab === "battle" ? Texts.ForEveryBattle : titles[ISN("GvGDataCache").curRanking]!
    this.need("content/title/imgTitle/txtTitle", Label).text = GetLanguage_UI(title)
    this.show()
    this.scrollToTop()
  }

  protected override show(): void {
    const isBattleTab = this.#tabs.current === "battle"
    // Guilds without a league get the rewards of the first one.
    const row = configFamiliybrawl_rank.getDataByKey(ISN("GvGDataCache").curRanking || 1)
    if (this.#tabs.current === "guild") this.showWeek(GvGWeekRankType.Guild, prizesOf(row?.family_rank_reward))
    else if (this.#tabs.current === "role") this.showWeek(GvGWeekRankType.Player, prizesOf(row?.self_rank_reward))
    else this.need("content/prizeList").active = false
    // These lines run for each tab, so leaving the battle tab brings `mainRank` and `meRank` back.
    this.need("content/battle").active = isBattleTab
    for (const part of ["mainRank", "meRank"]) this.need(`content/${part}`).active = !isBattleTab
  }
}
