/*
 * Shows the ranking of an activity's round beside the prizes for its places. The activity's type
 * leads to the round's rank type, and that to the record in `RankModel` which the screen draws.
 * Opening first clears the rows and then asks for page 1; `onRanks` fills in the record
 * afterwards. `EventRankView` holds this flow, and `eventRank` makes a screen of it whose type
 * comes from the opening arguments.
 */
import type { RankRow } from "../../../../build/generated/messages"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import { need } from "../../../ui/view/need"
import { TabRow } from "../../../ui/widgets/TabRow"
import { type Prize, PrizeRow, prizeOf } from "../../people/rank/public/Prizes"
import { RankBoardView } from "../../people/rank/public/RankBoardView"
import { ActivityType } from "../framework/ActivityDefine"
import { runClock, timeOf } from "./clock"

/** The trial is ranked within the player's own realm only. */
const ONE_REALM = ActivityType.SevenBoss

/** Who leads in an activity, and what that brings, on tabs: `tab0` and on. Its prefab is a `RankBoard`. */
export abstract class EventRankView extends RankBoardView {
  /**
   * Read again at each use for the clock, the rank type and the prizes, so a subclass may compute
   * it with a getter.
   */
  protected abstract readonly type: number
  /** What each tab shows, by the nodes of `content`. */
  protected abstract readonly pages: readonly (readonly string[])[]
  prizes!: UIList<PrizeRow>
  own?: Prize
  protected tabs!: TabRow

  override onInit(): void {
    super.onInit()
    this.prizes = this.addUIList(this.need("content/prizes", ScrollView), PrizeRow)
    // Makes one tab for each entry of `pages`, so the prefab needs as many tab nodes.
    this.tabs = new TabRow(this, "content/tabs/tab", this.pages.keys(), tab => this.turnTo(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    runClock(this, () => timeOf(this.type), "content/time/txtTime")
    // Clears the rows and the player's own line, so that nothing from an earlier opening is seen
    // while the new ranks are on their way.
    this.showRows([])
    this.showOwn({})
    this.showPrizes()
    this.turnTo(0)
    // A rank type of 0 means that the activity or its round isn't known, so there is nothing to
    // ask for.
    if (this.rankType) this.ask(1)
  }

  protected override get rankType(): number {
    return ISN("ActivityDataCache").GetActivityInfo(this.type)?.roundCfg?.rank_id ?? 0
  }

  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 0
  }

  override scoreText(score: number): string {
    return `${configRanktype.getDataByKey(this.rankType)?.prefix ?? ""}${super.scoreText(score)}`
  }

  protected override onRanks(): void {
    const record = ISN("RankModel").GetRankInfoByType(this.rankType)
    if (!record) return
    this.showRows(record.rank_list)
    this.showOwn(record.my_info ?? {})
    this.showPrizes(record.my_info?.rank)
  }

  protected prizesNow(): Prize[] {
    return prizesOf(this.type)
  }

  /**
   * Without a rank it takes the one in `RankModel`, or 0 if there is none. The same happens when
   * `onRanks` passes undefined because the record has no `my_info`.
   */
  protected showPrizes(ownRank = ISN("RankModel").GetRankInfoByType(this.rankType)?.my_info?.rank ?? 0): void {
    const prizes = this.prizesNow()
    // Set before the list gets its data, so that rows drawn by that assignment already find the
    // new value.
    this.own = prizeOf(prizes, ownRank)
    this.prizes.datas = prizes
  }

  protected turnTo(tab: number): void {
    this.tabs.choose(tab)
    // Goes through the nodes of all pages once each, so a node that several pages share isn't
    // switched off again by another page. With `[["rankList"], ["prizes"]]`, tab 1 hides
    // `rankList` and shows `prizes`.
    for (const name of new Set(this.pages.flat())) this.need(`content/${name}`).active = this.pages[tab]!.includes(name)
  }
}

/** The ranks of the activity that it is opened with. Its prefab is a `RankPage`. */
export function eventRank() {
  return class extends EventRankView {
    /**
     * `declare` gives the inherited field a narrower type without creating it anew, which could
     * reset its value.
     */
    declare openArgs: [type: number]
    override readonly pages = [["rankList"], ["prizes"]]

    override onInit(): void {
      super.onInit()
      this.onClick("content/btnHelp", () => this.explain())
    }

    /** Says which realms are ranked together. */
    explain(): void {
      uiMgr.openView("RankJoinServerView", this.rankType)
    }

    override get type(): number {
      return this.openArgs[0]
    }

    override showMore(node: Node, { name, serv_id }: RankRow): void {
      need(node, "name", Label).text = this.nameOf(name, serv_id)
    }

    override showMoreOnPodium(place: Node, row?: RankRow): void {
      if (row) this.showMore(place, row)
    }

    override showOwn(own: Partial<Pick<RankRow, "rank" | "score">>): void {
      super.showOwn(own)
      const role = ISN("RoleDataCache")
      // The player's own entry brings only rank and score here, so name and realm come from the
      // role data.
      this.need("content/meRank/name", Label).text = this.nameOf(role.GetRoleName(), role.GetServerId())
    }

    nameOf(name: string, realm: number): string {
      return this.type === ONE_REALM ? name : withRealm(name, realm)
    }

    /** Several events share a screen. */
    override onAfterOpen(): void {
      super.onAfterOpen()
      // Set at each opening, in both directions, because the type can differ from the last one.
      this.need("content/btnHelp").active = this.type !== ONE_REALM
      const { name } = configRanktype.getDataByKey(this.rankType) ?? {}
      if (name) this.need("content/title/imgTitle/txtTitle", Label).text = name
    }
  }
}

export const withRealm = (name: string, realm: number) => `${StringUtil.GetServNameById(realm)} ${name}`

/** What the places of an activity's round bring, from the first on; some have other prizes for leaders. */
export function prizesOf(type: number, column: "rank_reward" | "rank_reward_spec" = "rank_reward"): Prize[] {
  // Without a round `group_id` is undefined, so rows that have a group don't match.
  const { group_id } = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg ?? {}
  // `filter` returns a new array, so the sorting below leaves the order of the config table alone.
  return (configActivity_rank_reward.getDatas() ?? [])
    .filter(row => row.type === type && row.group_id === group_id)
    .map(row => ({ rank: row.rank_range, show: row.show, goods: row[column] }))
    .sort((a, b) => a.rank[0]! - b.rank[0]!)
}
