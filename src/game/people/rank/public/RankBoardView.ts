import type { RankRow } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { StringUtil } from "../../../../core/util/StringUtil"
import { viewRequests } from "../../../../core/viewRequests"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { RankTitle } from "../../../../ui/widgets/RankTitle"
import { isAboveItsRider, lookOf } from "../../../shared/profile"
import { ownHead, showRankHead } from "../../../shared/widgets/heads"
import { showMedal } from "../../../shared/widgets/medals"
import { RankDefine } from "../RankDefine"

const PODIUM = 3
const THIS_SERVER = 1
const FIRST_JOB = 1001
const [ABOVE_HEAD, ABOVE_RIDER] = [216, 272]
/** How far above its realm's line a name stands, and where it is without one. */
const [ABOVE_REALM, ALONE] = [30, 18]

class RankItem extends ListItem<RankRow, RankBoardView> {
  override onInit(): void {
    this.onClick(this.view.opensRows ? "" : "imgFrame", () => this.view.showPlayer(this.data))
  }

  override onRender(row: RankRow): void {
    showMedal(this.need("place"), row.rank)
    this.need("name", Label).text = row.name
    this.need("score", Label).text = this.view.scoreText(row.score)
    this.view.showPicture(this.need("imgFrame"), row)
    this.view.showMore(this.node, row)
  }
}

/** A list of ranks with the first three on a podium and the player's own place below. Its prefab is a `RankBoard`. */
export abstract class RankBoardView extends BaseView {
  /** The row of `Ranktype`. */
  protected abstract readonly rankType: number
  /** What closes it; a page of another view has nothing of its own. */
  protected readonly closers: readonly string[] = ["content/btnClose"]
  /** Whose ranks the server is asked for: 2 for those of all realms. */
  protected readonly server: number = THIS_SERVER
  /** The list begins after those who stand on the podium, unless they are to be found in it too. */
  protected readonly listFrom: number = PODIUM
  /** Whether a tap on a whole row, and not only on the picture, tells more of somebody. */
  readonly opensRows: boolean = false
  /** Whether the first three wear their wings. */
  protected readonly hasWings: boolean = true
  /** How many stand before the list. */
  protected readonly podium: number = PODIUM
  #rows: readonly RankRow[] = []
  /** Whose ranks the list shows: others begin at its top, with their first page. */
  #shownType = 0
  /** The rank type whose first page has arrived; 0 for none. Later pages are requested only after it. */
  protected begunType = 0
  #list!: UIList<RankItem>
  readonly #models: number[] = []

  protected abstract readonly maxPage: number

  override onInit(): void {
    this.closesOn(...this.closers)
    for (let place = 0; place < this.podium; place++)
      for (const path of ["imgFrame", "role/click"])
        this.onClick(`content/mainRank/rank${place + 1}/${path}`, () => this.showPlayer(this.#rows[place]))
    const scroll = this.need("content/rankList", ScrollView)
    this.#list = this.addUIList(scroll, RankItem)
    this.#list.selectedMode = SelectedType.SINGLE
  }

  override registerUpdateHandler(): void {
    this.addEvent(RankDefine.RankInfoBack, ({ rank_data_list }) => {
      if (rank_data_list.some(({ type }) => type === this.rankType)) this.begunType = this.rankType
      this.onRanks()
    })
  }

  override onAfterOpen(): void {
    this.begunType = 0
    this.#begin()
  }

  override onBeforeClose(): void {
    this.#freeModels()
  }

  scoreText(score: number): string {
    return StringUtil.GetNumString(score)
  }

  /** What stands for somebody: their picture, on a `RankHead`. */
  showPicture(frame: Node, row: RankRow): void {
    showRankHead(this, frame, row.head)
  }

  /** What rows tell besides. */
  showMore(_row: Node, _of: RankRow): void {}

  showPlayer(row: RankRow | undefined): void {
    if (row) ISN("FriendControl").reqOtherRoleNotice(row.belong_id)
  }

  /** More of the list has come. */
  protected abstract onRanks(): void

  protected podiumScore(score: number): string {
    return this.scoreText(score)
  }

  /** Whether somebody stands on the podium in person. */
  protected hasFigure({ figure }: RankRow): boolean {
    return !!(figure?.job_figure || figure?.gender)
  }

  /** What the first three tell besides, or nobody yet. */
  protected showMoreOnPodium(_place: Node, _of?: RankRow): void {}

  /** Where somebody comes from, in a row that tells `realms`; "" where it goes without saying. */
  protected showRealm(row: Node, realm: string): void {
    const line = need(row, "serverId", Label)
    line.text = realm
    need(row, "name").y = line.node.y + (realm ? ABOVE_REALM : ALONE)
  }

  /** Fills the `TitleBadge` of a row; 0 for no title. */
  protected showTitle(row: Node, title = 0): void {
    const badge = need(row, "imgTitle")
    badge.active = title > 0
    if (title) new RankTitle(this, badge).SetRankTitle(title)
  }

  /** Fills the `TitleBadge` that hangs over one of the first three; 0 for no title. */
  protected hangTitle(place: Node, title = 0, of?: RankRow): void {
    this.showTitle(place, title)
    need(place, "imgTitle").setPosition(
      0,
      need(place, "role").y + (of?.figure?.mount_figure ? ABOVE_RIDER : ABOVE_HEAD),
    )
  }

  protected ask(page: number): void {
    const request = [{ type: this.rankType, server: this.server, page }]
    if (page === 1) {
      this.begunType = 0
      this.#begin()
      viewRequests.replace({ name: "rank.rank_data_list_c2s", body: { request }, json: false }, this)
    }
    ISN("RankControl").reqRankList(request)
  }

  protected showRows(rows: readonly RankRow[]): void {
    if (this.rankType !== this.#shownType) {
      this.#shownType = this.rankType
      this.#begin()
      this.#list.toStart()
    }
    this.#rows = rows
    this.#freeModels()
    for (let place = 0; place < this.podium; place++) this.#showPlace(place, rows[place])
    this.#list.datas = rows.slice(this.listFrom)
  }

  protected showOwn({ rank = 0, score = 0 }: Partial<Pick<RankRow, "rank" | "score">>): void {
    const own = this.need("content/meRank")
    showRankHead(this, need(own, "imgFrame"), ownHead())
    need(own, "name", Label).text = ISN("RoleDataCache").GetRoleName()
    const unranked = need(own, "no_rank", Label)
    unranked.text = GetLanguage(Texts.Unranked)
    unranked.node.active = rank <= 0
    showMedal(need(own, "place"), rank)
    need(own, "score", Label).text = this.scoreText(score)
  }

  #freeModels(): void {
    for (const model of this.#models.splice(0)) this.removeUnitModel(model)
  }

  #showPlace(place: number, row: RankRow | undefined): void {
    const node = this.need(`content/mainRank/rank${place + 1}`)
    need(node, "name", Label).text = row?.name ?? GetLanguage(Texts.NobodyYet)
    need(node, "score", Label).text = row ? this.podiumScore(row.score) : ""
    need(node, "imgFrame").active = !!row
    this.showMoreOnPodium(node, row)
    if (!row) return
    this.showPicture(need(node, "imgFrame"), row)
    if (this.hasFigure(row)) this.#models.push(this.#addModel(row.figure, need(node, "role")))
  }

  #addModel(figure: NonNullable<RankRow["figure"]>, parent: Node): number {
    const look = lookOf(figure)
    const isTall = isAboveItsRider(look.mount)
    // A mount's head reaches further than its tail.
    const isLong = !!look.mount && !isTall
    parent.x = isLong ? -16 : 0
    return this.addUnitModel(
      { ...look, wing: this.hasWings ? look.wing : 0, job: look.job || FIRST_JOB, parent },
      undefined,
      isTall ? 1.5 : isLong ? 1.9 : 2.2,
    )
  }

  #begin(): void {
    this.#list.nextPage = () => {
      const { page = 0 } = ISN("RankModel").GetRankInfoByType(this.rankType) ?? {}
      if (this.begunType !== this.rankType || !page || page >= this.maxPage) return false
      this.ask(page + 1)
      return true
    }
  }
}
