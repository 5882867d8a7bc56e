import { Label } from "../../../../engine/components/Label"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import type { TabRow } from "../../../../ui/widgets/TabRow"
import { showMedal } from "../../../shared/widgets/medals"
import { RankDefine } from "../RankDefine"
import { MEDALS, type Prize, PrizeRow, Prizes } from "./Prizes"
import { titledTabs } from "./titledTabs"

/** In a request: the rank lists of all servers. */
const ALL_SERVERS = 2
/** Replaces the last rank of a range that has no end. */
const LAST = Number.POSITIVE_INFINITY

/** Shows the rewards of cross-server rank lists, with a tab for each list. Its prefab is a `RankPrizes`. */
export abstract class RankPrizesView extends BaseView {
  /** If `tab` is undefined, no tab is selected and the list is empty. */
  declare openArgs: [tab?: number]
  override poolTime = 3000
  own?: Prize
  /** The text ids of the tabs' titles. */
  protected abstract readonly titles: Readonly<Record<number, number>>
  #tabs!: TabRow
  #list!: UIList<PrizeRow>
  #prizes!: Prizes

  /** Returns the id of `Ranktype` of a tab. */
  protected abstract rankOf(tab: number): number
  /** Returns the rewards of a tab. The last rank of a range can be 0, which means that the range has no end. */
  protected abstract prizesOf(tab: number): Prize[]

  override onInit(): void {
    this.#list = this.addList("root/ScrollView", PrizeRow)
    this.#prizes = new Prizes(this, this.need("root/own/prizes"))
    this.#tabs = titledTabs(this, "root/choice", this.titles, tab => this.#choose(tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(RankDefine.RankInfoBack, this.#show)
  }

  override onAfterOpen(): void {
    this.#choose(this.openArgs[0] ?? 0)
  }

  #choose(tab: number): void {
    this.#tabs.choose(tab)
    this.#list.toStart()
    this.#show()
    if (tab) ISN("RankControl").reqRankList([{ type: this.rankOf(tab), server: ALL_SERVERS, page: 1 }])
  }

  #show(): void {
    const prizes = this.prizesOf(this.#tabs.current).map(({ rank: [from = 0, to = 0], goods }) => ({
      rank: [from, to || LAST],
      show: to ? (from === to ? String(from) : "") : `${from}+`,
      goods,
    }))
    const rank = ISN("RankModel").GetRankInfoByType(this.rankOf(this.#tabs.current))?.my_info?.rank ?? 0
    this.own = rank > 0 ? prizes.find(({ rank: [from = 0, to = 0] }) => from <= rank && rank <= to) : prizes.at(-1)
    this.#list.datas = prizes
    this.#prizes.show(this.own?.goods ?? [])
    const hasMedal = rank > 0 && rank <= MEDALS
    showMedal(this.need("root/own/mark/place"), hasMedal ? rank : 0)
    this.need("root/own/mark/txtPlace", Label).text = this.own && !hasMedal ? rankText(rank, this.own) : ""
  }
}

/** Returns the player's rank. For players without a rank it returns the start of the last range. */
function rankText(rank: number, { rank: [from = 0, to = 0] }: Prize): string {
  if (rank > 0) return String(rank)
  return to === LAST ? `${from}+` : from === to ? String(from) : ""
}
