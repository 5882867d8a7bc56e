import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import type { TabRow } from "../../../../ui/widgets/TabRow"
import { RankBoardView } from "../../../people/rank/public/RankBoardView"
import { titledTabs } from "../../../people/rank/public/titledTabs"
import { RankTabType, TabName, tabToRankid } from "../ParkingDefine"

/** Who leads in the yard between the realms: guilds, and heroes. No server tells of any yet. */
export class ParkingCrossRankView extends RankBoardView {
  protected override readonly maxPage = 1
  #tabs!: TabRow<RankTabType>

  protected override get rankType(): number {
    return tabToRankid[this.#tabs.current]
  }

  override onInit(): void {
    super.onInit()
    this.#tabs = titledTabs(this, "content/choice", TabName, tab => this.#choose(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#choose(RankTabType.serverRank)
  }

  protected override onRankUpdate(): void {
    this.showRows([])
    this.showOwn({})
    if (this.#tabs.current === RankTabType.serverRank)
      this.need("content/meRank/name", Label).text = ISN("RoleDataCache").GetGuildName() || GetLanguage(Texts.NoGuild)
  }

  #choose(tab: RankTabType): void {
    this.#tabs.choose(tab)
    this.onRankUpdate()
  }
}
