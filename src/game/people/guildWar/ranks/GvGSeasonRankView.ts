/*
 * Shows the ranks and prizes of the season for guilds and players on four tabs. The `tabs` table
 * turns a tab into a kind of list and a choice between ranks and prizes. The kind picks a rank id
 * from the current term, and this id finds the list in `RankModel`. Opening requests the lists,
 * and `onRankUpdate` redraws the board from the model.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GvGWeekRankType } from "../../../../config/contract/guildWar"
import { Label } from "../../../../engine/components/Label"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { WarBoardView } from "./WarBoardView"
import { prefixOf, prizesOf, warTerm } from "./warTerm"

const { Guild, Player } = GvGWeekRankType
const tabs = {
  role: { kind: Player, hasPrizes: false },
  rolePrizes: { kind: Player, hasPrizes: true },
  guild: { kind: Guild, hasPrizes: false },
  guildPrizes: { kind: Guild, hasPrizes: true },
} as const
type Tab = keyof typeof tabs

/** The rank lists of the season and their rewards. */
export class GvGSeasonRankView extends WarBoardView {
  protected override readonly listFrom = 0
  #tabs!: TabRow<Tab>

  /**
   * The id depends on the current tab, so read it only after a tab has been chosen. Without a term
   * it is 0.
   */
  protected override get rankType(): number {
    const term = warTerm()
    return (tabs[this.#tabs.current].kind === Guild ? term?.family_rank_cross_id : term?.self_rank_cross_id) ?? 0
  }

  /**
   * Counts as one page until the model has the list.
   */
  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 1
  }

  override onInit(): void {
    super.onInit()
    this.onClick("content/btnServer", () => uiMgr.openView("GvGJoinServerListView"))
    this.#tabs = new TabRow(this, "content/tabs/", Object.keys(tabs) as Tab[], tab => this.#choose(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { ifCross, curSeason } = ISN("GvGDataCache")
    this.need("content/btnServer").active = ifCross === 1
    this.need("content/title/imgTitle/txtTitle", Label).text = `${GetLanguage_UI(Texts.SeasonNumber)}${curSeason}`
    const { self_rank_cross_id = 0, family_rank_cross_id = 0 } = warTerm() ?? {}
    // Both lists are requested at once, whichever tab is open. A missing id has become 0 and is
    // skipped.
    for (const type of [self_rank_cross_id, family_rank_cross_id])
      if (type) ISN("RankControl").reqRankList([{ type, server: this.server, page: 1 }])
    this.#choose("role")
    // This needs the tab chosen above, because `rankType` reads it. A list that is already in the
    // model keeps its podium.
    if (this.rankType && !ISN("RankModel").GetRankInfoByType(this.rankType)) this.clearPodium()
  }

  protected override onRankUpdate(): void {
    this.#show()
  }

  #choose(tab: Tab): void {
    this.#tabs.choose(tab)
    this.#show()
    this.scrollToTop()
  }

  /**
   * The two tabs of a kind pass the same ranks and differ only in `prizes`. Going from `guild` to
   * `guildPrizes` therefore swaps the list below the podium and leaves the ranks as they are.
   */
  #show(): void {
    const { kind, hasPrizes } = tabs[this.#tabs.current]
    const term = warTerm()
    const group = kind === Guild ? term?.family_rank_cross_reward : term?.self_rank_cross_reward
    const ranks = ISN("RankModel").GetRankInfoByType(this.rankType)
    this.showBoard({
      kind,
      prizes: hasPrizes ? prizesOf(group) : undefined,
      prefix: prefixOf(this.rankType),
      rows: ranks?.rank_list ?? [],
      own: ranks?.my_info,
    })
  }
}
