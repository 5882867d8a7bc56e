/*
 * Shows a rank board under three tabs. A tab decides which rank types get buttons, and the
 * selected button's index in `#types` gives `rankType`, for which the base class requests pages
 * and draws rows. A selection first draws what `RankModel` has stored, then asks for page 1, and
 * replies draw the stored rows again. `rankKinds` tells for each type how scores read, whether
 * rows are guilds and what a tap opens. The Friend tab hides the board and opens the platform's
 * ranking instead.
 */
import type { RankRow } from "../../../../build/generated/messages"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { RankList } from "../../../config/contract/ranks"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { need } from "../../../ui/view/need"
import { TabRow } from "../../../ui/widgets/TabRow"
import { ownHead } from "../../shared/widgets/heads"
import { showRankNumber } from "../../shared/widgets/medals"
import { GuildPinItem } from "../guild/public/GuildPinItem"
import { RankBoardView } from "./public/RankBoardView"
import { RankDefine } from "./RankDefine"
import { type RankKind, rankKinds } from "./rankKinds"

const { Level, Power, Road, Arena, Guilds, GuildHunt, CrossRoad, CrossArena, CrossGuilds } = RankList
const OPEN_SOUND = "common_jiemian"
type Tab = "All" | "Cross" | "Friend"
/** The rank lists that each tab can show. Those without `is_show` are left out. */
const typesOf = {
  All: [Level, Power, Road, Arena, Guilds, GuildHunt],
  Cross: [CrossRoad, CrossArena, CrossGuilds],
}
const MAX_BUTTONS = 5
/** The width of a button with its gap. */
const BUTTON_WIDTH = 172
/** The list of this button shows no titles, because its scores need the space. */
const BUTTON_WITHOUT_TITLES = 2

/** The rank lists of the player's server and of all servers, and the platform's friend ranking. */
export class RankView extends RankBoardView {
  #tabs!: TabRow<Tab>
  /** The index of the selected button. */
  #button = 0
  /** The ids of `Ranktype` of the buttons. */
  #types: readonly number[] = []

  /**
   * Follows the selected button, so `#types` and `#button` must be set before anything that draws
   * or requests. It is 0 while there are no buttons.
   */
  protected override get rankType(): number {
    return this.#types[this.#button] ?? 0
  }

  /**
   * Is 1 until a first page is stored, so the list asks for nothing further. With page 2 of 4
   * stored, it may request page 3.
   */
  protected override get maxPage(): number {
    return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 1
  }

  get #kind(): RankKind {
    return rankKinds[this.rankType]!
  }

  override onInit(): void {
    super.onInit()
    const onTap = (tab: Tab) => this.#selectTab(tab)
    this.#tabs = new TabRow(this, "content/btnList/btn", ["All", "Cross", "Friend"], onTap, onTap)
    for (let i = 0; i < MAX_BUTTONS; i++)
      this.onClick(`content/btn_list/btn${i + 1}`, () => {
        // A tap on the selected button does nothing. Selecting it again would empty the list and
        // request page 1 anew.
        if (i !== this.#button) this.#selectButton(i)
      })
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(RankDefine.RankCrossStatus, this.#showTabs)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    ISN("RankControl").reqRankCrossStatus()
    audioMgr.playSound(OPEN_SOUND)
    // Uses the stored cross-server status for now. The reply to the request above runs this again
    // through `RankCrossStatus`.
    this.#showTabs()
    this.#selectTab("All")
  }

  /**
   * A suffix wins over a prefix and follows the plain score, while other scores go through
   * `GetNumString`, after the prefix and a space if there is one.
   */
  override scoreText(score: number): string {
    const { prefix, suffix } = this.#kind
    if (suffix) return score + GetLanguage(suffix)
    return (prefix ? `${GetLanguage(prefix)} ` : "") + StringUtil.GetNumString(score)
  }

  /**
   * The podium leaves out suffixes, and for guilds also prefixes. Only player ranks without a
   * suffix read the same here as in the rows.
   */
  protected override podiumScore(score: number): string {
    const { suffix, isOfGuilds } = this.#kind
    return suffix || isOfGuilds ? StringUtil.GetNumString(score) : this.scoreText(score)
  }

  override showPicture(frame: Node, row: Pick<RankRow, "head" | "guild_flag">): void {
    const { isOfGuilds = false } = this.#kind
    need(frame, "frame").active = !isOfGuilds
    need(frame, "GuildPinItem").active = isOfGuilds
    if (isOfGuilds) new GuildPinItem(this, need(frame, "GuildPinItem")).SetItem(row.guild_flag)
    else super.showPicture(frame, row)
  }

  override showPlayer(row: RankRow | undefined): void {
    if (row) this.#kind.open(row.belong_id)
  }

  override showExtras(node: Node, { serv_id, figure }: RankRow): void {
    const isCrossServer = this.#tabs.current === "Cross"
    this.showRealm(node, isCrossServer ? StringUtil.GetServNameById(serv_id) : "")
    // 0 hides the badge. Cross-server rows show the server's name instead of a title.
    this.showTitle(node, isCrossServer || this.#button === BUTTON_WITHOUT_TITLES ? 0 : figure?.current_title)
  }

  protected override showPodiumExtras(node: Node, row?: RankRow): void {
    // `#showPlace` adds the character before it calls this method, because the title's height is
    // taken from that character.
    this.showPodiumTitle(node, row?.figure?.current_title)
    // The trim removes the leading space if the server has no name.
    if (row) need(node, "name", Label).text = `${StringUtil.GetServNameById(row.serv_id)} ${row.name}`.trim()
    else need(node, "score", Label).text = this.podiumScore(0)
  }

  protected override onRankUpdate(): void {
    const ranks = ISN("RankModel").GetRankInfoByType(this.rankType)
    // A reply can arrive after the switch to the Friend tab, which leaves `#types` as it was, or
    // before this type has any stored rows.
    if (this.#tabs.current === "Friend" || !ranks) return
    this.showRows(ranks.rank_list)
    this.#showOwnRow(ranks.my_info)
  }

  /** Shows the row of the player or their guild. */
  #showOwnRow(row: RankRow | null): void {
    this.showOwn(row ?? {})
    const own = this.need("content/meRank")
    const name = row?.name ?? ""
    const server = ISN("RoleDataCache").GetServerId()
    // Replaces the role's name that `showOwn` falls back to. Without a row the name stays empty,
    // and so does the server label.
    need(own, "name", Label).text = name
    showRankNumber(need(own, "place"), row?.rank ?? 0)
    this.showRealm(own, this.#tabs.current === "Cross" && name ? StringUtil.GetServNameById(server) : "")
    const picture = need(own, "imgFrame")
    // In guild lists the picture is hidden if there is no row, since there is no flag to show.
    // Player lists always show the player's own head.
    picture.active = !!row || !this.#kind.isOfGuilds
    if (picture.active) this.showPicture(picture, { guild_flag: row?.guild_flag ?? [], head: ownHead() })
  }

  #showTabs(): void {
    this.#tabs.node("Cross").active = ISN("RankModel").GetRankCrossStatus()
    this.#tabs.node("Friend").active = !GlobalDefine.IS_APP
  }

  /**
   * The first four nodes make up the board and `friendRank` takes their place. Only the other two
   * tabs rebuild the buttons, which also selects the first one.
   */
  #selectTab(tab: Tab): void {
    this.#tabs.choose(tab)
    const isFriendTab = tab === "Friend"
    for (const path of ["btn_list", "mainRank", "rankList", "meRank"])
      this.need(`content/${path}`).active = !isFriendTab
    this.need("content/friendRank").active = isFriendTab
    if (isFriendTab) {
      PlatformUtil.setUserCloudStorage(IS(LoginDataCache).roleId, chapterDataCache.curChapterId)
      PlatformUtil.openFriendRank()
    } else this.#showButtons(typesOf[tab])
  }

  #showButtons(types: readonly number[]): void {
    // Types without a config row drop out here, as do those whose `is_show` isn't 1.
    const rows = types.flatMap(type => configRanktype.getDataByKey(type) ?? []).filter(({ is_show }) => is_show === 1)
    rows.sort((a, b) => a.order - b.order)
    // Keeps the sorted order, so that index i belongs to button i + 1. If orders 3, 1 and 2 come
    // in, button 1 gets the type with order 1.
    this.#types = rows.map(({ id }) => id)
    this.need("content/btn_list").width = BUTTON_WIDTH * rows.length
    for (let i = 0; i < MAX_BUTTONS; i++) {
      const button = this.need(`content/btn_list/btn${i + 1}`)
      button.active = i < rows.length
      // Both states get the name, and buttons beyond the last type are hidden and lose their text.
      for (const state of ["normal", "select"]) need(button, `${state}/Label`, Label).text = rows[i]?.name ?? ""
    }
    this.#selectButton(0)
  }

  /**
   * The index comes first because `rankType` depends on it. Emptying the list removes the previous
   * type's rows, `onRankUpdate` then draws stored rows if there are any, and page 1 refreshes
   * them.
   */
  #selectButton(button: number): void {
    this.#button = button
    for (let i = 0; i < MAX_BUTTONS; i++) {
      this.need(`content/btn_list/btn${i + 1}/normal`).active = i !== button
      this.need(`content/btn_list/btn${i + 1}/select`).active = i === button
    }
    // An empty list requests its next page, which must wait for the first one.
    this.loadedTypes.clear()
    this.showRows([])
    this.onRankUpdate()
    this.requestPage(1)
  }
}
