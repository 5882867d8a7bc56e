import type { RankRow } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { StringUtil } from "../../../../core/util/StringUtil"
import { viewRequests } from "../../../../core/viewRequests"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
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

const PODIUM_SIZE = 3
const DEFAULT_SCOPE = 1
const FIRST_JOB = 1001
/** Scale of characters on the podium. Their heads are about equally large, and mounts stay above their place. */
const SIZE = { onFoot: 1.8, mounted: 1.55, tall: 1.22 }
/** Share of that scale for each place. */
const PLACE_SIZES = [1.08, 1, 0.94]
/** Height of a balloon above its rider's head, in units of the model. */
const BALLOON = 118
/** The distance between a character on the podium and its title. */
const TITLE_ABOVE_HEAD = 50
/** Largest height of titles above the podium's centre, so that they don't reach the buttons above it. */
const MAX_TITLE_Y = 195
/** Height of guild flags above the podium in pixels. */
const FLAG_Y = 122
/** Scale of guild flags above the podium. */
const FLAG_SCALE = 3
/** Height of names above the label of the server. */
const NAME_ABOVE_SERVER = 30
/** Height of names above the label of the server when that is empty. */
const NAME_ALONE = 18

class RankItem extends ListItem<RankRow, RankBoardView> {
  override onInit(): void {
    this.onClick(this.view.opensRows ? "" : "imgFrame", () => this.view.onRowTap(this.data))
  }

  override onRender(row: RankRow): void {
    showMedal(this.need("place"), row.rank)
    this.need("name", Label).text = row.name
    this.need("score", Label).text = this.view.scoreText(row.score)
    this.view.showPicture(this.need("imgFrame"), row)
    this.view.showExtras(this.node, row)
  }
}

/** A rank list with the first three on a podium and the player's own row below. Its prefab is a `RankBoard`. */
export abstract class RankBoardView extends BaseView {
  /** The id of `Ranktype`. */
  protected abstract readonly rankType: number
  /** Paths of the close buttons. Pages of other views have none. */
  protected readonly closeButtons: readonly string[] = ["content/btnClose"]
  /** The scope of requests: 2 for the cross-server war and the cross-server car park, 1 for all other lists. */
  protected readonly server: number = DEFAULT_SCOPE
  /** The index of the first row in the list. With 0, the list repeats the players on the podium. */
  protected readonly listFrom: number = PODIUM_SIZE
  /** Whether the whole row opens the player's card, and not only the picture. */
  readonly opensRows: boolean = false
  /** Whether the characters on the podium have wings. */
  protected readonly hasWings: boolean = true
  /** The dress of all characters on the podium. If undefined, each character wears its player's dress. */
  protected readonly dress: number | undefined = undefined
  /** The number of places on the podium. */
  protected readonly podiumSize: number = PODIUM_SIZE
  #rows: readonly RankRow[] = []
  /** The rank type in the list. When it changes, the list scrolls to its top. */
  #shownType = 0
  /**
   * The rank types that have arrived since the opening or since `requestPage(1)`. The list requests more pages only for
   * these types.
   */
  protected readonly loadedTypes = new Set<number>()
  #list!: UIList<RankItem>
  /** The ids of the characters, by place on the podium. */
  readonly #models = new Map<Node, number>()

  protected abstract readonly maxPage: number

  override onInit(): void {
    this.closesOn(...this.closeButtons)
    for (let place = 0; place < this.podiumSize; place++)
      for (const path of ["imgFrame", "role/click"])
        this.onClick(`content/mainRank/rank${place + 1}/${path}`, () => this.showPlayer(this.#rows[place]))
    this.#list = this.addList("content/rankList", RankItem)
    // Taps on rows have a sound, even if only the picture opens something.
    this.#list.selectedMode = SelectedType.SINGLE
  }

  override registerUpdateHandler(): void {
    this.addEvent(RankDefine.RankInfoBack, ({ rank_data_list }) => {
      for (const { type } of rank_data_list) this.loadedTypes.add(type)
      this.onRankUpdate()
      // The reply has no entry for a list that doesn't exist.
      if (!rank_data_list.length && !this.#rows.length) this.showRows([])
    })
  }

  override onAfterOpen(): void {
    this.loadedTypes.clear()
    this.#resetPaging()
  }

  override onBeforeClose(): void {
    this.#freeModels()
  }

  scoreText(score: number): string {
    return StringUtil.GetNumString(score)
  }

  /** Shows the picture of a player or guild on a `RankHead`. */
  showPicture(frame: Node, row: Pick<RankRow, "head" | "guild_flag">): void {
    showRankHead(this, frame, row.head)
  }

  /** Override it to fill the additional children of a row. */
  showExtras(_node: Node, _row: RankRow): void {}

  showPlayer(row: RankRow | undefined): void {
    if (row) ISN("FriendControl").reqOtherRoleNotice(row.belong_id)
  }

  /** Runs when a row of the list is tapped. */
  onRowTap(row: RankRow): void {
    this.showPlayer(row)
  }

  /** Runs after each rank reply, whatever rank type it contains. */
  protected abstract onRankUpdate(): void

  protected podiumScore(score: number): string {
    return this.scoreText(score)
  }

  /** Whether the podium shows a character for this row. */
  protected hasFigure({ figure }: RankRow): boolean {
    return !!(figure?.job_figure || figure?.gender)
  }

  /** Override it to fill the additional children of a place on the podium. Without a row the place is empty. */
  protected showPodiumExtras(_place: Node, _row?: RankRow): void {}

  /** Fills the server label of a row in a board with `realms`; "" hides it. */
  protected showRealm(row: Node, realm: string): void {
    const line = need(row, "serverId", Label)
    line.text = realm
    need(row, "name").y = line.node.y + (realm ? NAME_ABOVE_SERVER : NAME_ALONE)
  }

  /** Fills the `TitleBadge` of a row. `title`: an id of `Title`, 0 for none. */
  protected showTitle(row: Node, title = 0): void {
    const badge = need(row, "imgTitle")
    badge.active = title > 0
    if (title) new RankTitle(this, badge).SetRankTitle(title)
  }

  /** Fills the `TitleBadge` above a character on the podium. `title`: an id of `Title`, 0 for none. */
  protected showPodiumTitle(place: Node, title = 0): void {
    this.showTitle(place, title)
    const model = this.getUnitModel(this.#models.get(place) ?? 0)
    const balloon = model && isAboveItsRider(model.mount) ? BALLOON * model.scale : 0
    const y = need(place, "role").y + (model?.modelHeight ?? 0) + balloon + TITLE_ABOVE_HEAD
    need(place, "imgTitle").setPosition(0, Math.min(y, MAX_TITLE_Y))
  }

  /** Enlarges the flags of guilds on the podium and moves them above it, in place of characters. Call it once. */
  protected raiseFlags(): void {
    for (let place = 1; place <= this.podiumSize; place++) {
      const node = this.need(`content/mainRank/rank${place}`)
      const frame = need(node, "imgFrame")
      const flag = need(frame, "GuildPinItem")
      flag.setPosition(-frame.x, need(node, "role").y + FLAG_Y - frame.y)
      flag.setScale(flag.scaleX * FLAG_SCALE, flag.scaleY * FLAG_SCALE)
    }
  }

  protected requestPage(page: number): void {
    const request = [{ type: this.rankType, server: this.server, page }]
    if (page === 1) {
      this.loadedTypes.clear()
      this.#resetPaging()
      if (!this.#rows.length) this.clearPodium()
      viewRequests.replace({ name: "rank.rank_data_list_c2s", body: { request }, json: false }, this)
    }
    ISN("RankControl").reqRankList(request)
  }

  /** Removes the texts of empty places, until the reply shows whether they are empty. */
  protected clearPodium(): void {
    for (let place = 1; place <= this.podiumSize; place++)
      for (const text of ["name", "score"]) this.need(`content/mainRank/rank${place}/${text}`, Label).text = ""
  }

  protected showRows(rows: readonly RankRow[]): void {
    if (this.rankType !== this.#shownType) {
      this.#shownType = this.rankType
      this.#resetPaging()
      this.#list.toStart()
    }
    this.#rows = rows
    this.#freeModels()
    for (let place = 0; place < this.podiumSize; place++) this.#showPlace(place, rows[place])
    this.#list.datas = rows.slice(this.listFrom)
  }

  /** Fills the player's own row. Without `name` it shows the role's name. */
  protected showOwn({ rank = 0, score = 0, name }: Partial<Pick<RankRow, "rank" | "score" | "name">>): void {
    const own = this.need("content/meRank")
    showRankHead(this, need(own, "imgFrame"), ownHead())
    need(own, "name", Label).text = name || ISN("RoleDataCache").GetRoleName()
    const unranked = need(own, "no_rank", Label)
    unranked.text = GetLanguage(Texts.Unranked)
    unranked.node.active = rank <= 0
    showMedal(need(own, "place"), rank)
    need(own, "score", Label).text = this.scoreText(score)
  }

  #freeModels(): void {
    for (const model of this.#models.values()) this.removeUnitModel(model)
    this.#models.clear()
  }

  #showPlace(place: number, row: RankRow | undefined): void {
    const node = this.need(`content/mainRank/rank${place + 1}`)
    // In right-to-left languages the view is mirrored, but not the medal's digit.
    need(node, "medal", Sprite).mirrored = uiMirror
    need(node, "name", Label).text = row?.name ?? GetLanguage(Texts.NobodyYet)
    need(node, "score", Label).text = row ? this.podiumScore(row.score) : ""
    need(node, "imgFrame").active = !!row
    if (row) {
      this.showPicture(need(node, "imgFrame"), row)
      if (this.hasFigure(row)) this.#models.set(node, this.#addModel(row.figure, need(node, "role"), place))
    }
    this.showPodiumExtras(node, row)
  }

  #addModel(figure: NonNullable<RankRow["figure"]>, parent: Node, place: number): number {
    const look = lookOf(figure)
    const size = isAboveItsRider(look.mount) ? SIZE.tall : look.mount ? SIZE.mounted : SIZE.onFoot
    return this.addUnitModel(
      {
        ...look,
        dressId: this.dress ?? look.dressId,
        wing: this.hasWings ? look.wing : 0,
        job: look.job || FIRST_JOB,
        parent,
      },
      undefined,
      size * (PLACE_SIZES[place] ?? 1),
    )
  }

  #resetPaging(): void {
    this.#list.nextPage = () => {
      const { page = 0 } = ISN("RankModel").GetRankInfoByType(this.rankType) ?? {}
      if (!this.loadedTypes.has(this.rankType) || !page || page >= this.maxPage) return false
      this.requestPage(page + 1)
      return true
    }
  }
}
