/*
 * Shows which goods each arena rank earns, daily or at the season's end, and marks the player's
 * own bracket. The tables come from the configuration, while the rank and the season's end come
 * from the cached rank list. A new rank list redraws the panel and the selected tab, and a timer
 * keeps the countdown current.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ArenaReward } from "../../../../config/contract/arena"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { coloured, NEUTRAL } from "../../../shared/colours"
import { isTitle, type Prize, PrizeRow, Prizes, prizeOf } from "../../rank/public/Prizes"
import { PvpEventDefine } from "../PvpDefine"

/**
 * The keys name the tabs, the values choose the rows of the reward table.
 */
const tabs = { Today: ArenaReward.Daily, Season: ArenaReward.Season }

/** The daily and the season rewards of the arena, by rank. */
export class PvpRewardView extends BaseView {
  /** The reward of the selected tab for the player's rank. `PrizeRow` highlights it. */
  own?: Prize
  #tabs!: TabRow<keyof typeof tabs>
  #list!: UIList<PrizeRow>
  #prizes!: Prizes

  override onInit(): void {
    this.#list = this.addList("root/ScrollView", PrizeRow)
    this.#prizes = new Prizes(this, this.need("root/own/prizes"))
    this.#tabs = new TabRow(this, "root/btn", ["Today", "Season"], tab => this.#selectTab(tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PvpEventDefine.PVP_RANK_LIST, this.#show)
  }

  override onAfterOpen(): void {
    // A tab must be chosen before `#show`, which reads the current one.
    this.#tabs.choose("Today")
    this.#show()
    this.every(1, () => this.#showTime())
    if (!ISN("PvpDataCache").rankList) ISN("PvpControl").reqRankList()
  }

  #show(): void {
    this.#selectTab(this.#tabs.current)
    const rank = this.#rank
    // The panel at the top shows the daily reward on both tabs; only the list and the highlight
    // follow the selected tab.
    const daily = prizeOf(prizesOf(ArenaReward.Daily), rank)
    // A bracket with one number covers a single rank. The first three ranks are shown as they are,
    // later ones as their bracket: rank 7 in [4, 10] reads "4-10".
    const [from = 0, to = from] = daily?.rank ?? []
    const range = rank <= 3 ? rank : `${from}-${to}`
    this.need("root/own/txtRank", Label).text = String(rank)
    const [place, earns] = [GetLanguage(Texts.Place), GetLanguage(Texts.EarnsYouEachMidnight)]
    this.need("root/own/txtTips", RichText).text = daily
      ? `<b>${coloured(place + coloured(range, 0xc56405) + earns, NEUTRAL)}</b>`
      : ""
    this.#prizes.show(daily?.goods ?? [])
  }

  /**
   * The rank is 0 until a rank list has arrived.
   */
  get #rank(): number {
    return ISN("PvpDataCache").rankList?.my_rank ?? 0
  }

  /**
   * Runs on a tap and also from `#show`, so a new rank moves the highlight.
   */
  #selectTab(tab: keyof typeof tabs): void {
    this.#tabs.choose(tab)
    const prizes = prizesOf(tabs[tab])
    // Set before the list gets its data, because the rows compare themselves with it when they are
    // drawn.
    this.own = prizeOf(prizes, this.#rank)
    this.#list.datas = prizes
    this.#showTime()
  }

  #showTime(): void {
    // Daily rewards count down to the next day and need no rank list. The season's end is unknown
    // without one, so the label then stays as it is.
    const end = this.#tabs.current === "Today" ? TimeUtil.getNextDayTime() : ISN("PvpDataCache").rankList?.end_time
    if (end === undefined) return
    const text = TimeUtil.getTimeLeft(end - TimeUtil.serverTime, () => ISN("PvpControl").reqRankList())
    if (text) this.need("root/time/txtTime", Label).text = `${GetLanguage(Texts.PaidIn)}${text}`
  }
}

/** Returns the rewards in the order of the table. Titles are listed among the daily rewards only. */
function prizesOf(type: ArenaReward): Prize[] {
  // Looks at the goods id, the first number of each pair.
  const isListed = ([gtid = 0]: readonly number[]) =>
    type === ArenaReward.Daily || !isTitle(configGoods.getDataByKey(gtid))
  // A type without rows gives an empty list.
  const rows = configPvp_reward.getDataByList("type", type) ?? []
  return rows.map(({ rank, reward }) => ({ rank, goods: reward.filter(isListed) }))
}
