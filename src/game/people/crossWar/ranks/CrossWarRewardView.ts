import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { type Prize, PrizeRow, Prizes } from "../../../shared/rank/Prizes"
import { RankDefine } from "../../../shared/rank/RankDefine"
import type { RankTabType } from "../CrossWarDefine"
import { listenToTabs, showChosenTab } from "./chosenTab"
import { ALL_REALMS, warRanks } from "./warRanks"

const TABS = "root/choice/tabs"
/** For lists that go on without an end. */
const LAST = 1_000_000

/** What places in the war's ranks earn. */
export class CrossWarRewardView extends BaseView {
  declare openArgs: [tab: RankTabType]
  override poolTime = 3000
  own?: Prize
  #tab!: RankTabType
  #list!: UIList<PrizeRow>
  #prizes!: Prizes

  override onInit(): void {
    this.closesOn("imgMask", "root/btnClose")
    this.#list = this.addUIList(this.need("root/ScrollView", ScrollView), PrizeRow)
    this.#prizes = new Prizes(this, this.need("root/own/prizes"))
    listenToTabs(this, TABS, tab => {
      if (tab !== this.#tab) this.#choose(tab)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(RankDefine.RankInfoBack, () => this.#show())
  }

  override onAfterOpen(): void {
    this.#choose(this.openArgs[0])
  }

  #choose(tab: RankTabType): void {
    this.#tab = tab
    showChosenTab(this, TABS, tab)
    this.#show()
    ISN("RankControl").reqRankList([{ type: warRanks[tab].rank, server: ALL_REALMS, page: 1 }])
  }

  #show(): void {
    const { rank: type, rewards } = warRanks[this.#tab]
    const prizes = prizesOf(rewards)
    const rank = ISN("RankModel").GetRankInfoByType(type)?.my_info?.rank ?? 0
    this.own = rank > 0 ? prizes.find(({ rank: [from = 0, to = 0] }) => from <= rank && rank <= to) : prizes.at(-1)
    this.#list.datas = prizes
    this.#prizes.show(this.own?.goods ?? [])
    this.need("root/own/txtPlace", Label).text = this.own ? placeOf(rank, this.own) : ""
  }
}

/** Whoever has none yet reads where the last reward begins. */
function placeOf(rank: number, { rank: [from = 0, to = 0] }: Prize): string {
  if (rank > 0) return String(rank)
  return to === LAST ? `${from}+` : from === to ? String(from) : ""
}

function prizesOf(type: number): Prize[] {
  return (configCross_war_rank_reward.getDataByList("type", type) ?? []).map(
    ({ range: [from = 0, to = 0], reward }) => ({
      rank: [from, to || LAST],
      goods: reward,
    }),
  )
}
