import type { RankRow } from "../../../../build/generated/messages"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { need } from "../../../ui/view/need"
import { TabRow } from "../../../ui/widgets/TabRow"
import { ownHead } from "../../shared/widgets/heads"
import { GuildPinItem } from "../guild/public/GuildPinItem"
import { RankBoardView } from "./public/RankBoardView"
import { RankDefine } from "./RankDefine"
import { RankModel } from "./RankModel"
import { type RankKind, rankKinds } from "./rankKinds"

const OPEN_SOUND = "common_jiemian"
type Tab = "All" | "Cross" | "Friend"
/** Which ranks may stand on each tab, as far as their table shows them. */
const ranksOn = {
  All: [1001, 1002, 1003, 1004, 1005, 1014],
  Cross: [1036, 1037, 1038],
}
const BUTTONS = 5
/** Behind this button titles are left out: the score needs their room. */
const UNTITLED = 2

/** Who leads the realm, and all realms, in what counts. */
export class RankView extends RankBoardView {
  #tabs!: TabRow<Tab>
  #button = 0
  /** The ranks behind the buttons. */
  #ranks: readonly number[] = []

  protected override get rankType(): number {
    return this.#ranks[this.#button] ?? 0
  }

  protected override get maxPage(): number {
    return IS(RankModel).GetRankInfoByType(this.rankType)?.max_page ?? 1
  }

  get #kind(): RankKind {
    return rankKinds[this.rankType]!
  }

  override onInit(): void {
    super.onInit()
    const onTap = (tab: Tab) => this.#turnTo(tab)
    this.#tabs = new TabRow(this, "content/btnList/btn", ["All", "Cross", "Friend"], onTap, onTap)
    for (let i = 0; i < BUTTONS; i++)
      this.onClick(`content/btn_list/btn${i + 1}`, () => {
        if (i !== this.#button) this.#choose(i)
      })
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(RankDefine.RankCrossStatus, () => this.#showTabs())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    ISN("RankControl").reqRankCrossStatus()
    audioMgr.playSound(OPEN_SOUND)
    this.#showTabs()
    this.#turnTo("All")
  }

  override scoreText(score: number): string {
    const { prefix, suffix } = this.#kind
    if (suffix) return `${score} ${GetLanguage(suffix)}`
    return (prefix ? `${GetLanguage(prefix)} ` : "") + StringUtil.GetNumString(score)
  }

  protected override podiumScore(score: number): string {
    const { suffix, isOfGuilds } = this.#kind
    return suffix || isOfGuilds ? StringUtil.GetNumString(score) : this.scoreText(score)
  }

  override showPicture(frame: Node, row: RankRow): void {
    const { isOfGuilds = false } = this.#kind
    need(frame, "frame").active = !isOfGuilds
    need(frame, "GuildPinItem").active = isOfGuilds
    if (isOfGuilds) new GuildPinItem(this, need(frame, "GuildPinItem")).SetItem(row.guild_flag)
    else super.showPicture(frame, row)
  }

  override showPlayer(row: RankRow | undefined): void {
    if (row) this.#kind.open(row.belong_id)
  }

  override showMore(node: Node, { serv_id, figure }: RankRow): void {
    const isOfAll = this.#tabs.current === "Cross"
    this.showRealm(node, isOfAll ? StringUtil.GetServNameById(serv_id) : "")
    this.showTitle(node, isOfAll || this.#button === UNTITLED ? 0 : figure?.current_title)
  }

  protected override showMoreOnPodium(node: Node, row?: RankRow): void {
    this.hangTitle(node, row?.figure?.current_title, row)
    if (row) need(node, "name", Label).text = StringUtil.GetServNameById(row.serv_id) + row.name
    else need(node, "score", Label).text = this.podiumScore(0)
  }

  protected override onRanks(): void {
    const ranks = IS(RankModel).GetRankInfoByType(this.rankType)
    if (this.#tabs.current === "Friend" || !ranks) return
    this.showRows(ranks.rank_list)
    this.#showMine(ranks.my_info)
  }

  /** The player's own place, or their guild's. */
  #showMine(row: RankRow | null): void {
    this.showOwn(row ?? {})
    const own = this.need("content/meRank")
    const name = row?.name ?? ""
    const server = ISN("RoleDataCache").GetServerId()
    need(own, "name", Label).text = name
    this.showRealm(own, this.#tabs.current === "Cross" && name ? StringUtil.GetServNameById(server) : "")
    need(own, "imgFrame").active = !!row
    if (row) this.showPicture(need(own, "imgFrame"), { ...row, head: ownHead() })
  }

  #showTabs(): void {
    this.#tabs.node("Cross").active = IS(RankModel).GetRankCrossStatus()
    this.#tabs.node("Friend").active = !GlobalDefine.IS_APP
  }

  #turnTo(tab: Tab): void {
    this.#tabs.choose(tab)
    const isOfFriends = tab === "Friend"
    for (const path of ["btn_list", "mainRank", "rankList", "meRank"])
      this.need(`content/${path}`).active = !isOfFriends
    this.need("content/friendRank").active = isOfFriends
    if (isOfFriends) {
      PlatformUtil.setUserCloudStorage(IS(LoginDataCache).roleId, chapterDataCache.curChapterId)
      PlatformUtil.openFriendRank()
    } else this.#showButtons(ranksOn[tab])
  }

  #showButtons(types: readonly number[]): void {
    const rows = types.flatMap(type => configRanktype.getDataByKey(type) ?? []).filter(({ is_show }) => is_show === 1)
    rows.sort((a, b) => a.order - b.order)
    this.#ranks = rows.map(({ id }) => id)
    for (let i = 0; i < BUTTONS; i++) {
      const button = this.need(`content/btn_list/btn${i + 1}`)
      button.active = i < rows.length
      for (const state of ["normal", "select"]) need(button, `${state}/Label`, Label).text = rows[i]?.name ?? ""
    }
    this.#choose(0)
  }

  #choose(button: number): void {
    this.#button = button
    for (let i = 0; i < BUTTONS; i++) {
      this.need(`content/btn_list/btn${i + 1}/normal`).active = i !== button
      this.need(`content/btn_list/btn${i + 1}/select`).active = i === button
    }
    // An empty list requests its next page, which must wait for the first one.
    this.begunType = 0
    this.showRows([])
    this.onRanks()
    this.ask(1)
  }
}
