/*
 * Shows job figures, hair, titles and frames as sections of which one at a time is open, with a
 * panel and a model for the selection. Taps and server events change a few fields (`curType`, the
 * selected ids, `hideList`), and Refresh then rebuilds list, panel and model from them. Worn and
 * owned states aren't kept here but read from the role, title and frame caches. The use button
 * just sends a request; the view changes when an event comes in.
 */
import { Texts } from "../../../../build/generated/texts"
import { getOrAdd } from "../../../base/getOrAdd"
import { DAY, HOUR } from "../../../base/seconds"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { SkinType } from "../../../config/contract/character"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { RankTitle } from "../../../ui/widgets/RankTitle"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { RowGroup } from "../../shared/attributes/RowGroup"
import { heroIn } from "../../shared/loadouts/heroModel"
import { TitleEventDefine } from "../cosmetics/TitleEventDefine"
import { jobPath, jobPicture } from "./jobs"

/**
 * The numbers matter: `type <= Style.Hair` and `curType >= Style.Title` split the skins from the
 * items that can be taken off, and the first two values are passed to GetTypeUsedSkin as they are.
 */
enum Style {
  Job = 0,
  Hair = 1,
  Title = 2,
  Frame = 3,
}

interface Cell {
  type: Style
  /**
   * Key in the table that `type` selects: jobs, skins, titles or avatar frames.
   */
  id: number
}

/** Number of cells per row. */
const columns: Record<Style, number> = { [Style.Job]: 4, [Style.Hair]: 4, [Style.Title]: 2, [Style.Frame]: 4 }
/** The title and frame that are selected until the server has sent the worn ones. */
const DEFAULT_ID = 1

/** Selects the character's job figure, hair, title and avatar frame in one small window. */
export class PlayerStyleView extends BaseView {
  curType = Style.Job
  /** The selected job or hair. */
  curId = 0
  curTitleId = DEFAULT_ID
  curFrameId = DEFAULT_ID
  /**
   * Sections that the player has folded. Just the section of `curType` can be open, so an entry
   * matters while its type is the current one.
   */
  readonly hideList = new Set<Style>()
  #list!: UIList<StyleGroup>
  #title!: RankTitle
  #model = 0

  override onInit(): void {
    this.#list = this.addList("scroll", StyleGroup)
    this.#title = new RankTitle(this, this.need("about/imgTitle"))
    this.onClick("about/btnUse", () => this.#use())
  }

  override registerUpdateHandler(): void {
    // The skin list brings the view back to the job section; the other events keep the current
    // one.
    this.addEvent(RoleEventDefine.ROLE_SKIN_LIST, this.UpdateOpen)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.Refresh)
    this.addEvent(RoleEventDefine.ROLE_SKIN_CHANGE, this.Refresh)
    this.addEvent(TitleEventDefine.Title_INFO_UPDATE, () => {
      // Moves from the default to the worn title and leaves another selection alone. If the cache
      // has 0, `||` keeps the default.
      if (this.curTitleId === DEFAULT_ID) this.curTitleId = ISN("TitleDataCache").curTitleId || DEFAULT_ID
      this.Refresh()
    })
    this.addEvent(TitleEventDefine.Frame_INFO_UPDATE, () => {
      if (this.curFrameId === DEFAULT_ID) this.curFrameId = ISN("FrameDataCache").curFrameId || DEFAULT_ID
      this.Refresh()
    })
  }

  override onAfterOpen(): void {
    // Old rows are dropped and data is requested; the first of the events above fills the list
    // again through Refresh.
    this.#list.datas = []
    roleControl.send_3_16()
    ISN("TitleControl").send_42_1()
    ISN("HeadFrameControl").send_47_1()
    this.every(1, () => this.#showTime())
  }

  UpdateOpen(): void {
    this.hideList.clear()
    // Forced, because the job section may already be the current one and setType would then return
    // without a refresh.
    this.setType(Style.Job, true)
  }

  setType(type: Style, force = false): void {
    if (type === this.curType && !force) return
    this.curType = type
    // Selects the worn job or hair, or 0 if there is none. Titles and frames don't use `curId`.
    this.curId = type <= Style.Hair ? (ISN("RoleDataCache").GetTypeUsedSkin(type as number) ?? 0) : 0
    this.Refresh()
  }

  /** Closes the open section, or opens another one. */
  toggle(type: Style): void {
    if (type === this.curType && !this.hideList.has(type)) {
      this.hideList.add(type)
      this.Refresh()
      return
    }
    this.hideList.delete(type)
    // A section that was folded while current needs `force` to open again. Opening also sets
    // `curId` back to the worn job or hair.
    this.setType(type, true)
  }

  choose({ type, id }: Cell): void {
    if (type === Style.Title) {
      this.curTitleId = id
      // A title is reported to the server if the cache counts it as new; other taps just select.
      // Frames work in the same way.
      if (ISN("TitleDataCache").checkIsNew(id)) ISN("TitleControl").send_42_3(id)
    } else if (type === Style.Frame) {
      this.curFrameId = id
      if (ISN("FrameDataCache").checkIsNew(id)) ISN("HeadFrameControl").send_47_3(id)
    } else this.curId = id
    this.Refresh()
  }

  Refresh(): void {
    // A closed section gets empty `rows`, from which StyleGroup also turns its arrow. The data is
    // new on each call, so the marks in the cells are drawn again too.
    this.#list.datas = ConfigGlobal.change_styling_tab.map(([type, title]) => ({
      title: GetLanguage(title),
      type: type as Style,
      rows: type === this.curType && !this.hideList.has(type) ? rowsOf(type) : [],
    }))
    this.#showChosen()
    this.#showModel()
  }

  /** The selected item. `end` is the time at which it expires, in seconds; 0 if it is permanent or not owned. */
  get #chosen(): { id: number; isWorn: boolean; isOwned: boolean; end: number } {
    // Worked out at each access, so the panel, the clock and the button go by the present state of
    // the caches.
    const { curType, curId, curTitleId, curFrameId } = this
    if (curType === Style.Title) {
      const cache = ISN("TitleDataCache")
      const owned = cache.checkHasTitle(curTitleId)
      return { id: curTitleId, isWorn: cache.curTitleId === curTitleId, isOwned: !!owned, end: owned?.end_time ?? 0 }
    }
    if (curType === Style.Frame) {
      const cache = ISN("FrameDataCache")
      const owned = cache.checkHas(curFrameId)
      return { id: curFrameId, isWorn: cache.curFrameId === curFrameId, isOwned: !!owned, end: owned?.end_time ?? 0 }
    }
    const role = ISN("RoleDataCache")
    // Jobs count as owned without a check; hair needs an entry in the skin list.
    const isOwned = curType === Style.Job || !!role.GetSkinList().get(SkinType.Hair)?.has(curId)
    return { id: curId, isWorn: role.GetTypeUsedSkin(curType as number) === curId, isOwned, end: 0 }
  }

  #showChosen(): void {
    const { curType } = this
    const { id, isWorn, isOwned, end } = this.#chosen
    const canTakeOff = curType >= Style.Title
    const icon = this.need("about/slot/imgIcon", Sprite)
    this.need("about/imgTitle").active = curType === Style.Title
    this.need("about/slot").active = curType !== Style.Title
    if (curType === Style.Title) this.#title.SetRankTitle(id)
    else this.loadIcon(icon, ...pictureOf({ type: curType, id }))
    this.need("about/txtName", Label).text = nameOf({ type: curType, id })
    this.need("about/btnUse", Button).grey = !canTakeOff && !isOwned
    // A job or hair gives InUse if worn, UseIt if owned, and else Locked on a grey button. A title
    // or frame that isn't owned gets WearStyle, but its button is hidden and the note tells how to
    // get it.
    const word = canTakeOff
      ? isWorn
        ? Texts.TakeOffStyle
        : Texts.WearStyle
      : isWorn
        ? Texts.InUse
        : isOwned
          ? Texts.UseIt
          : Texts.Locked
    this.need("about/btnUse").active = (isOwned || !canTakeOff) && word !== Texts.InUse
    this.need("about/imgUsed").active = word === Texts.InUse
    this.need("about/btnUse/Label", Label).text = GetLanguage(word)
    // Matters for titles and frames; the note of jobs and hair stays empty whatever is found here.
    const way = curType === Style.Title ? configTitle.getDataByKey(id) : configAvatar_frame.getDataByKey(id)
    // An owned item with an end gets an empty note, which #showTime fills right after, so that
    // call has to come last.
    const note = !canTakeOff ? "" : isOwned ? (end ? "" : GetLanguage(Texts.YoursForEver)) : (way?.get_way ?? "")
    this.need("about/txtNote", Label).text = note
    this.#showTime()
  }

  #showTime(): void {
    const { end } = this.#chosen
    // Leaves the note from #showChosen in place for items that are permanent or not owned.
    if (!end) return
    // Held at 0 so that an expired item doesn't show a negative time. With 100000 seconds left,
    // days is 1 and the hours are 27 % 24 = 3.
    const left = Math.max(end - TimeUtil.serverTime, 0)
    const days = Math.floor(left / DAY)
    this.need("about/txtNote", Label).text = days
      ? textWith(Texts.DaysHours, days, Math.floor(left / HOUR) % 24)
      : TimeUtil.formatTimeForSecond(left)
  }

  #showModel(): void {
    const { curType, curId } = this
    this.removeUnitModel(this.#model)
    const pieces = [1, 2, 3].map(location => ISN("EquipModel").getShowEquipCfgIdByLocation(location))
    const hero = heroIn(this.need("stage/nodeModel"), pieces)
    const job = curType === Style.Job ? curId : hero.job
    // The old model is already removed, so a job without a row leaves the stage empty.
    if (!configJobs.getDataByKey(job)) return
    // The id of a hair skin serves as the model's colour. While a title or frame is selected, job
    // and colour both come from the hero.
    const color = curType === Style.Hair ? curId : hero.color
    this.#model = this.addUnitModel({ ...hero, job, color }, undefined, 0.75)
  }

  #use(): void {
    const { id, isWorn, isOwned } = this.#chosen
    // Locked hair keeps its grey button in view, so ownership is checked here too.
    if (!isOwned) return
    // Id 0 takes the worn title or frame off. Jobs and hair can just be replaced, so for a worn
    // one nothing is sent.
    if (this.curType === Style.Title) ISN("TitleControl").send_42_2(isWorn ? 0 : id)
    else if (this.curType === Style.Frame) ISN("HeadFrameControl").send_47_2(isWorn ? 0 : id)
    else if (isWorn) return
    else if (this.curType === Style.Job) roleControl.send_3_9(id)
    else roleControl.send_3_17(id)
  }
}

/** A section: a heading, and rows of cells while it is open. */
class StyleGroup extends RowGroup<readonly Cell[], PlayerStyleView> {
  declare data: { title: string; type: Style; rows: readonly (readonly Cell[])[] }
  /**
   * Holds one RankTitle per title node, made when the node is first filled and used again when the
   * row gets other titles.
   */
  readonly #titles = new Map<Node, RankTitle>()

  override onInit(): void {
    super.onInit()
    // Reads `this.data` at the time of the tap, so the handler still fits when the group has been
    // given another section.
    this.onClick("head", () => this.view.toggle(this.data.type))
  }

  override onRender(group: StyleGroup["data"]): void {
    super.onRender(group)
    this.need("head/arrow").angle = group.rows.length ? 180 : 0
    // Jobs and hair have no count of new items, so their heading shows no dot.
    const newItems =
      group.type === Style.Title
        ? ISN("TitleDataCache").CanUnLockTitle()
        : group.type === Style.Frame
          ? ISN("FrameDataCache").CanUnLockFrame()
          : 0
    this.need("head/red").active = newItems > 0
  }

  protected override wire(row: Node, index: number): void {
    // The cell is looked up by row and column at the time of the tap, so a row that is filled anew
    // needs no new handlers, and a place without a cell does nothing.
    for (const i of [0, 1, 2, 3])
      this.onClick(need(row, `cell${i}`), () => {
        const cell = this.rows[index]?.[i]
        if (cell) this.view.choose(cell)
      })
    for (const i of [0, 1])
      this.onClick(need(row, `title${i}`), () => {
        const cell = this.rows[index]?.[i]
        if (cell) this.view.choose(cell)
      })
  }

  protected override fill(row: Node, cells: readonly Cell[]): void {
    // The first cell decides for the whole row, as rowsOf doesn't mix types. Six jobs make rows of
    // 4 and 2, and the second row hides cell2, cell3 and both title nodes.
    const isTitles = cells[0]?.type === Style.Title
    for (const i of [0, 1, 2, 3]) {
      const cell = isTitles ? undefined : cells[i]
      const node = need(row, `cell${i}`)
      node.active = !!cell
      if (!cell) continue
      this.view.loadIcon(need(node, "imgIcon", Sprite), ...pictureOf(cell))
      this.#mark(node, cell)
    }
    for (const i of [0, 1]) {
      const cell = isTitles ? cells[i] : undefined
      const node = need(row, `title${i}`)
      node.active = !!cell
      if (!cell) continue
      const badge = getOrAdd(this.#titles, node, () => new RankTitle(this.view, need(node, "imgTitle")))
      badge.SetRankTitle(cell.id)
      this.#mark(node, cell)
    }
  }

  #mark(node: Node, { type, id }: Cell): void {
    const { view } = this
    const titles = ISN("TitleDataCache")
    const frames = ISN("FrameDataCache")
    // The values stand in the order in which they are unpacked below: selected id, worn id, owned,
    // lent, new. For jobs and hair the last three are fixed, so just the selection and the worn
    // tick change.
    const marks = {
      [Style.Job]: [view.curId, ISN("RoleDataCache").GetTypeUsedSkin(SkinType.Job), true, false, false],
      [Style.Hair]: [view.curId, ISN("RoleDataCache").GetTypeUsedSkin(SkinType.Hair), true, false, false],
      [Style.Title]: [
        view.curTitleId,
        titles.curTitleId,
        !!titles.checkHasTitle(id),
        titles.checkHasTime(id),
        titles.checkIsNew(id),
      ],
      [Style.Frame]: [
        view.curFrameId,
        frames.curFrameId,
        !!frames.checkHas(id),
        frames.checkHasTime(id),
        frames.checkIsNew(id),
      ],
    } as const
    const [chosen, worn, isOwned, isLent, isNew] = marks[type]
    need(node, "imgSelected").active = chosen === id
    need(node, "imgUsed").active = worn === id
    need(node, "imgLock").active = !isOwned
    need(node, "imgTime").active = isLent
    need(node, "imgDot").active = isNew
  }
}

function rowsOf(type: Style): Cell[][] {
  const ids = idsOf(type)
  const width = columns[type]
  // Five titles at 2 per row: 5 / 2 rounds up to 3 rows, with 2, 2 and 1 cells. Without ids there
  // are no rows.
  return Array.from({ length: Math.ceil(ids.length / width) }, (_, i) =>
    ids.slice(i * width, (i + 1) * width).map(id => ({ type, id })),
  )
}

function idsOf(type: Style): number[] {
  switch (type) {
    case Style.Job:
      // `map` makes a new array, so `reverse` doesn't change the one from jobPath().
      return jobPath()
        .map(({ id }) => id)
        .reverse()
    case Style.Hair: {
      const owned = ISN("RoleDataCache").GetSkinList().get(SkinType.Hair)
      const rows = configSkin.getDataByList("type", SkinType.Hair) ?? []
      // Owned hair comes first, then lower ids: if just 30 is owned, 10, 20, 30 become 30, 10, 20.
      // Without a skin list the ids alone decide.
      return rows.map(({ id }) => id).sort((a, b) => Number(!owned?.has(a)) - Number(!owned?.has(b)) || a - b)
    }
    case Style.Title:
      return configTitle.rows.map(({ id }) => id)
    case Style.Frame:
      return configAvatar_frame.rows.map(({ id }) => id)
  }
}

function pictureOf({ type, id }: Cell): [atlas: string, icon: string] {
  const job = type === Style.Job ? configJobs.getDataByKey(id) : undefined
  // A job id without a row isn't caught here and goes on to the skin table at the end.
  if (job) return ["player", jobPicture(job)]
  if (type === Style.Frame) return ["icon_frame", configAvatar_frame.getDataByKey(id)?.icon ?? ""]
  return ["player", configSkin.getDataByKey(id)?.icon ?? ""]
}

function nameOf({ type, id }: Cell): string {
  if (type === Style.Job) return configJobs.getDataByKey(id)?.name ?? ""
  // Titles and frames get an empty name, so the name label in the panel stays blank for them.
  return type === Style.Hair ? (configSkin.getDataByKey(id)?.name ?? "") : ""
}
