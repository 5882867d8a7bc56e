import { Label } from "../../../../engine/components/Label"
import { GvGDataCache } from "../GvGDataCache"
import { GvGWeekRankType } from "../GvGDefine"
import { WeekBoardView } from "./WeekBoardView"

/** By league; 0 for none. */
const titles = [999000218, 999000220, 999000216, 999000214, 999000212]
const tabs = { guild: GvGWeekRankType.Guild, role: GvGWeekRankType.Player } as const
type Tab = keyof typeof tabs

/** Who leads in this week's war. */
export class GvGRankView extends WeekBoardView {
  #tab: Tab = "guild"

  override onInit(): void {
    super.onInit()
    for (const tab of Object.keys(tabs) as Tab[])
      this.onClick(`content/tabs/${tab}`, () => {
        if (tab !== this.#tab) this.#choose(tab)
      })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.need("content/title/imgTitle/txtTitle", Label).text = GetLanguage_UI(titles[IS(GvGDataCache).curRanking] ?? 0)
    this.#choose("guild")
  }

  #choose(tab: Tab): void {
    this.#tab = tab
    this.showTab(tab)
    this.show()
  }

  protected override show(): void {
    this.showWeek(tabs[this.#tab])
  }
}
