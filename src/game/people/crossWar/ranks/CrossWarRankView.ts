import type { RankRow } from "../../../../../build/generated/messages"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import type { TabRow } from "../../../../ui/widgets/TabRow"
import { GuildPinItem } from "../../guild/public/GuildPinItem"
import { openGuild } from "../../rank/public/openGuild"
import { RankBoardView } from "../../rank/public/RankBoardView"
import { titledTabs } from "../../rank/public/titledTabs"
import { CrossWarDataCache } from "../CrossWarDataCache"
import { RankTabType, TabName } from "../CrossWarDefine"
import { showBanners, sortByRank } from "../home/banners"
import { CROSS_SERVER, warRanks } from "./warRanks"

/** Seconds after choosing a tab in which taps on other tabs are ignored, because each tab sends a request. */
const PAUSE = 0.2
/** Values of `rank_type` in `Ranktype` for lists that rank guilds instead of players. */
const GUILD_LISTS = [2, 32]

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

  override scoreText(score: number, hasSuffix = true): string {
    const { before = 0, after = 0 } = warRanks[this.#tabs.current]
    const text = (id: number) => (id ? GetLanguage(id) : "")
    const parts = [text(before).trim(), StringUtil.GetNumString(score), hasSuffix ? text(after).trim() : ""]
    return parts.join(" ").trim()
  }

  override showPlayer(row: RankRow | undefined): void {
    const { rank_type = 0 } = configRanktype.getDataByKey(this.rankType) ?? {}
    if (row && GUILD_LISTS.includes(rank_type)) openGuild(row.belong_id)
    else super.showPlayer(row)
  }

  override showExtras(node: Node, { serv_id }: RankRow): void {
    this.showRealm(node, `[s${serv_id}]`)
  }

  protected override showPodiumExtras(place: Node, row?: RankRow): void {
    if (row) need(place, "name", Label).text = `[s${row.serv_id}] ${row.name}`
    else need(place, "score", Label).text = this.scoreText(0, false)
    this.showPodiumTitle(place, row?.figure?.current_title)
  }

  protected override onRankUpdate(): void {
    const record = this.#record
    const rows = record?.rank_list ?? []
    const isServerList = this.#tabs.current === RankTabType.serverRank
    this.need("content/mainRank").active = !isServerList
    this.need("content/rankList").active = !isServerList
    this.need("content/realms").active = isServerList
    this.showRows(isServerList ? [] : rows)
    if (isServerList) this.#showServers(rows)
    const own: Partial<RankRow> = record?.my_info ?? {}
    this.showOwn(own)
    const server = `[s${ISN("RoleDataCache").GetServerId()}]`
    this.showRealm(this.need("content/meRank"), isServerList ? "" : server)
    this.need("content/meRank/imgFrame/frame").active = !isServerList
    this.need("content/meRank/imgFrame/GuildPinItem").active = isServerList
    if (!isServerList) return
    this.need("content/meRank/name", Label).text = server
    this.#flag.SetItem(own.guild_flag ?? [])
  }

  get #record() {
    return ISN("RankModel").GetRankInfoByType(this.rankType)
  }

  #choose(tab: RankTabType): void {
    this.#tabs.choose(tab)
    this.#canSwitch = false
    this.addTimer(PAUSE, 1, () => {
      this.#canSwitch = true
    })
    this.onRankUpdate()
    this.requestPage(1)
  }

  #showServers(rows: readonly RankRow[]): void {
    const { server_list } = IS(CrossWarDataCache)
    const ranked = rows.map(({ serv_id, rank, score, guild_flag }) => {
      const { holy_num = 0 } = server_list.find(server => server.serv_id === serv_id) ?? {}
      return { serv_id, rank, point: score, holy_num, guild_flag }
    })
    const unranked = server_list.filter(({ serv_id }) => !rows.some(row => row.serv_id === serv_id))
    const others = unranked.map(server => ({ ...server, rank: 0, point: 0 }))
    showBanners(this, this.need("content/realms").children, sortByRank([...ranked, ...others]))
  }
}
