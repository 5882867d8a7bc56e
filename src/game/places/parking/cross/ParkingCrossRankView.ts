import { Label } from "../../../../engine/components/Label"
import { listenToTabs, showChosenTab } from "../../../people/rank/public/chosenTab"
import { RankBoardView } from "../../../people/rank/public/RankBoardView"
import { RankTabType, TabName, tabToRankid } from "../ParkingDefine"

const TABS = "content/choice/tabs"
const NO_GUILD = 200083

/** Who leads in the yard between the realms: guilds, and heroes. No server tells of any yet. */
export class ParkingCrossRankView extends RankBoardView {
  protected override readonly maxPage = 1
  #tab = RankTabType.serverRank

  protected override get rankType(): number {
    return tabToRankid[this.#tab]
  }

  override onInit(): void {
    super.onInit()
    listenToTabs(this, TABS, TabName, tab => this.#choose(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#choose(RankTabType.serverRank)
  }

  protected override onRanks(): void {
    this.showRows([])
    this.showOwn({})
    if (this.#tab === RankTabType.serverRank)
      this.need("content/meRank/name", Label).text = ISN("RoleDataCache").GetGuildName() || GetLanguage(NO_GUILD)
  }

  #choose(tab: RankTabType): void {
    this.#tab = tab
    showChosenTab(this, TABS, TabName, tab)
    this.onRanks()
  }
}
