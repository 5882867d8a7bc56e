import type { Messages, RankData, RankRow } from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { type Node, NodeEvent } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { CommonModel } from "../CommonModel"
import { RankDefine } from "./RankDefine"

/** How a score reads. */
export enum RankType {
  TYPE_DMG = 1,
}
export const Type2DescStr: Readonly<Record<number, number>> = { [RankType.TYPE_DMG]: 200685 }

const WORLD_BOSS = 1020
const PODIUM = 3
const THIS_SERVER = 1
const FIRST_JOB = 1001

class RankItem extends ListItem<RankRow, CommonRankView> {
  override onInit(): void {
    this.onClick("imgFrame", () => this.view.showPlayer(this.data))
  }

  override onRender(row: RankRow): void {
    this.need("rank", Label).text = String(row.rank)
    this.need("name", Label).text = row.name
    this.need("score", Label).text = this.view.scoreText(row.score)
    this.view.showHead(this.need("imgFrame"), row.head?.url ?? "", row.head?.frame_id ?? 0)
  }
}

/** A rank list with the first three on a podium and the player's own place below. */
export class CommonRankView extends BaseView {
  declare openArgs: [Messages["rank.rank_data_list_s2c"], { title?: string; desType?: number }?]
  override poolTime = 3000
  rank_info_list: readonly RankRow[] = []
  #block!: RankData
  #page = 1
  /** The text that scores are put into; 0 for none. */
  #scoreText = 0
  #list!: UIList<RankItem>
  #models: number[] = []

  override onInit(): void {
    this.closesOn("imgMask", "content/btnClose")
    this.onClick("content/nodeSpe/type1020/btnReward", () =>
      uiMgr.openView("WorldBossRankRewardView", this.#block.my_rank_info?.rank ?? 0),
    )
    for (let place = 0; place < PODIUM; place++)
      for (const path of ["imgFrame", "role/click"])
        this.onClick(`content/mainRank/rank${place + 1}/${path}`, () => this.showPlayer(this.rank_info_list[place]))
    const scroll = this.need("content/rankList", ScrollView)
    this.#list = this.addUIList(scroll, RankItem)
    this.#list.selectedMode = SelectedType.SINGLE
    this.addComponentCallbackListener(scroll.node, NodeEvent.ReachedBottom, () => this.#askForMore())
  }

  override registerUpdateHandler(): void {
    this.addEvent(RankDefine.RankInfoBack, this.#onMore)
  }

  override onAfterOpen(): void {
    const [{ rank_data_list }, options] = this.openArgs
    this.#block = rank_data_list[0]!
    this.#page = 1
    this.#scoreText = Type2DescStr[options?.desType ?? 0] ?? 0
    this.need("content/title/imgTitle/txtTitle", Label).text = options?.title ?? GetLanguage(200153)
    this.#showRows(this.#block.rank_info)
    this.#showOwn()
    this.#showBoss()
  }

  scoreText(score: number): string {
    const number = StringUtil.GetNumString(score)
    return this.#scoreText ? format(GetLanguage(this.#scoreText), number) : number
  }

  showHead(frame: Node, url: string, frameId: number): void {
    this.loadRemoteIcon(url, need(frame, "frame/imgIcon", Sprite))
    const ring = need(frame, "frame/imgHeadFrame", Sprite)
    ring.node.active = frameId > 0
    if (frameId > 0) this.loadIcon(ring, "icon_frame", configAvatar_frame.getDataByKey(frameId)?.icon ?? "")
  }

  showPlayer(row: RankRow | undefined): void {
    if (row) ISN("FriendControl").reqOtherRoleNotice(row.belong_id)
  }

  #showRows(rows: readonly RankRow[]): void {
    this.rank_info_list = rows
    for (const model of this.#models.splice(0)) this.removeUnitModel(model)
    for (let place = 0; place < PODIUM; place++) this.#showPlace(place, rows[place])
    this.#list.datas = rows.slice(PODIUM)
  }

  #showPlace(place: number, row: RankRow | undefined): void {
    const node = this.need(`content/mainRank/rank${place + 1}`)
    need(node, "name", Label).text = row?.name ?? GetLanguage(200038)
    need(node, "score", Label).text = row ? this.scoreText(row.score) : ""
    need(node, "imgFrame").active = !!row
    if (!row) return
    this.showHead(need(node, "imgFrame"), row.head?.url ?? "", row.head?.frame_id ?? 0)
    if (!row.figure) return
    const { wing: _, ...look } = IS(CommonModel).lookOf(row.figure)
    this.#models.push(
      this.addUnitModel({ ...look, job: look.job || FIRST_JOB, parent: need(node, "role") }, undefined, 2.2),
    )
  }

  #showOwn(): void {
    const role = ISN("RoleDataCache")
    const own = this.need("content/meRank")
    const { rank = 0, score = 0 } = this.#block.my_rank_info ?? {}
    this.showHead(need(own, "imgFrame"), role.GetHeadUrl(), ISN("FrameDataCache").curFrameId)
    need(own, "name", Label).text = role.GetRoleName()
    need(own, "no_rank").active = rank <= 0
    need(own, "rank", Label).text = rank > 0 ? String(rank) : ""
    need(own, "score", Label).text = this.scoreText(score)
  }

  /** Today's blessing against the boss, and what places in its list bring. */
  #showBoss(): void {
    const buff = configWorld_boss_bufflist.getDataByKey(chapterDataCache.worldBossInfo?.today_buff ?? 0)
    const node = this.need("content/nodeSpe/type1020")
    node.active = this.#block.type === WORLD_BOSS && !!buff
    if (buff) need(node, "buff", Label).text = buff.buff_desc
  }

  #askForMore(): void {
    if (this.#page >= this.#block.max_page) return
    this.#page++
    ISN("RankControl").reqRankList([{ type: this.#block.type, server: THIS_SERVER, page: this.#page }])
  }

  #onMore(): void {
    const rows = ISN("RankModel").GetRankInfoByType(this.#block.type)?.rank_list
    if (rows) this.#showRows(rows)
  }
}
