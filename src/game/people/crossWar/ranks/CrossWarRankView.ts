/*
 * Shows one of four rank lists, chosen by tab, and the player's own standing below it. Choosing a
 * tab empties the display and requests the first page; `onRankUpdate` then draws the record that
 * `RankModel` holds for the current tab. Both steps go through `#show`, which swaps podium and
 * list for the sheets of the servers on the server tab. Nearly everything here depends on
 * `#tabs.current`, so the tab has to be set before anything is drawn or requested.
 */
import type { RankRow } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { RankKind } from "../../../../config/contract/ranks"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import { need } from "../../../../ui/view/need"
import type { TabRow } from "../../../../ui/widgets/TabRow"
import { showMedal, showRankNumber } from "../../../shared/widgets/medals"
import { GuildPinItem } from "../../guild/public/GuildPinItem"
import { openGuild } from "../../rank/public/openGuild"
import { RankBoardView } from "../../rank/public/RankBoardView"
import { titledTabs } from "../../rank/public/titledTabs"
import type { RankListRecord } from "../../rank/RankModel"
import { RankTabType, TabName } from "../CrossWarDefine"
import { serverName, sortByRank } from "../home/banners"
import { CROSS_SERVER, warRanks } from "./warRanks"

/** Seconds after choosing a tab in which taps on other tabs are ignored, because each tab sends a request. */
const PAUSE = 0.2

/** The rank lists of the war: players by points, power and victories, and the servers. */
export class CrossWarRankView extends RankBoardView {
  override poolTime = 3000
  protected override readonly hasWings = false
  protected override readonly closeButtons = []
  protected override readonly server = CROSS_SERVER
  #tabs!: TabRow<RankTabType>
  #canSwitch = true
  #flag!: GuildPinItem

  protected override get rankType(): number {
    return warRanks[this.#tabs.current].rank
  }

  protected override get maxPage(): number {
    // Before the first reply there is no record, and one page is assumed.
    return this.#record?.max_page ?? 1
  }

  override onInit(): void {
    super.onInit()
    this.#flag = new GuildPinItem(this, this.need("content/meRank/imgFrame/GuildPinItem"))
    this.#tabs = titledTabs(this, "content", TabName, tab => this.#canSwitch && this.#choose(tab))
    this.onClick("content/btnReward", () => uiMgr.openView("CrossWarRewardView", this.#tabs.current))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#choose(RankTabType.personalRank)
  }

  /**
   * Joins the tab's texts and the number; a missing text counts as id 0 and adds nothing.
   * `hasSuffix` drops only the text after the score: the power list has just a text before it, so
   * its result is the same either way.
   */
  override scoreText(score: number, hasSuffix = true): string {
    const { before = 0, after = 0 } = warRanks[this.#tabs.current]
    const text = (id: number) => (id ? GetLanguage(id) : "")
    return text(before) + StringUtil.GetNumString(score) + (hasSuffix ? text(after) : "")
  }

  /** Runs when a place on the podium is tapped. */
  override showPlayer(row: RankRow | undefined): void {
    // In lists of the kind `ServerGuilds`, `belong_id` is compared with the player's server id:
    // the own server gives only a tip, another one sends a request.
    if (!row || this.#kind !== RankKind.ServerGuilds) super.showPlayer(row)
    else if (row.belong_id === ISN("RoleDataCache").GetServerId()) tip(Texts.OwnRealm)
    else ISN("GuildControl").send_29_1(row.belong_id)
  }

  override onRowTap(row: RankRow): void {
    // Calls the base method directly, so the server check in this class's `showPlayer` applies to
    // the podium but not to rows.
    if (this.#kind === RankKind.Guilds) openGuild(row.belong_id)
    else super.showPlayer(row)
  }

  override showExtras(node: Node, { serv_id }: RankRow): void {
    this.showRealm(node, `[s${serv_id}]`)
  }

  protected override showPodiumExtras(place: Node, row?: RankRow): void {
    // For server 12 and the name Ann this gives `[s12]Ann`. An empty place gets a score of 0
    // without the text after it, and the title 0 below.
    if (row) need(place, "name", Label).text = `[s${row.serv_id}]${row.name}`
    else need(place, "score", Label).text = this.scoreText(0, false)
    this.showPodiumTitle(place, row && this.hasFigure(row) ? row.figure?.current_title : 0)
  }

  protected override hasFigure({ figure }: RankRow): boolean {
    return !!figure?.job_figure
  }

  protected override onRankUpdate(): void {
    this.need("content/empty/nodeEmpty").active = !this.#record
    this.#show(this.#record)
  }

  /** Without a record, all places are empty. */
  #show(record: RankListRecord | null): void {
    const rows = record?.rank_list ?? []
    const isServerList = this.#tabs.current === RankTabType.serverRank
    this.need("content/mainRank").active = !isServerList
    this.need("content/rankList").active = !isServerList
    this.need("content/realms").active = isServerList
    // The server tab passes no rows, because `#showServers` fills separate sheets.
    this.showRows(isServerList ? [] : rows)
    if (isServerList) this.#showServers(rows)
    const own: Partial<RankRow> = record?.my_info ?? {}
    this.showOwn(own)
    showRankNumber(this.need("content/meRank/place"), own.rank ?? 0)
    const server = `[s${ISN("RoleDataCache").GetServerId()}]`
    // On the server tab the tag is left empty here, as it becomes the name itself further down.
    this.showRealm(this.need("content/meRank"), isServerList ? "" : server)
    this.need("content/meRank/imgFrame/frame").active = !isServerList
    this.need("content/meRank/imgFrame/GuildPinItem").active = isServerList
    if (!isServerList) return
    // Must follow `showOwn`, so that the server's tag is what remains in the name label.
    this.need("content/meRank/name", Label).text = server
    this.#flag.SetItem(own.guild_flag ?? [])
  }

  get #record() {
    return ISN("RankModel").GetRankInfoByType(this.rankType)
  }

  /** The `rank_type` of the current list. */
  get #kind(): number {
    // A rank type without a config entry gives 0.
    return configRanktype.getDataByKey(this.rankType)?.rank_type ?? 0
  }

  #choose(tab: RankTabType): void {
    // Comes first because `#show` and `requestPage` work with the current tab.
    this.#tabs.choose(tab)
    this.#canSwitch = false
    this.after(PAUSE, () => {
      this.#canSwitch = true
    })
    // Removes the former tab's rows while the reply is pending. On the server tab this also writes
    // the text for free places and scores of 0, which are blanked next.
    this.#show(null)
    // The reply shows whether the servers' places are empty.
    for (const realm of this.need("content/realms").children)
      for (const text of ["txtServer", "txtScore"]) need(realm, text, Label).text = ""
    this.requestPage(1)
  }

  /**
   * Sheets are matched to the sorted rows by index. With three servers in `server_list` and two
   * rows, the first two sheets are filled, the third shows `NobodyYet` with a score of 0, and the
   * fourth is hidden.
   */
  #showServers(rows: readonly RankRow[]): void {
    const sorted = sortByRank(rows)
    for (const [i, node] of this.need("content/realms").children.entries()) {
      const row = sorted[i]
      node.active = i < ISN("CrossWarDataCache").server_list.length
      need(node, "flag").active = !!row
      if (row) new GuildPinItem(this, need(node, "flag/GuildPinItem")).SetItem(row.guild_flag)
      showMedal(need(node, "place"), row?.rank ?? 0)
      need(node, "txtServer", Label).text = row ? `[s${row.serv_id}]` : GetLanguage(Texts.NobodyYet)
      need(node, "txtName", Label).text = row ? serverName(row.serv_id) : ""
      need(node, "txtScore", Label).text = StringUtil.GetNumString(row?.score ?? 0)
    }
  }
}
