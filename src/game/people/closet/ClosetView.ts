/*
 * Runs a wardrobe window in which the player picks a tab, then a section, then an item, and sees
 * that item on a stage. The subclass supplies the compartments and the events. SelectTab leads to
 * SelectSubTab, which sets `section`, fills one of the two lists and calls SetSelectData, and that
 * ends in RefreshInfo. Cells and rows keep no selection of their own: they read `section` and
 * `chosen` from the view, so both must be right before the lists are drawn again. Worn and locked
 * states are asked from the section at each refresh.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { DAY, HOUR } from "../../../base/seconds"
import { update } from "../../../base/update"
import { DEFAULT_COSMETIC } from "../../../config/contract/character"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { UIUnitModelObj } from "../../../ui/model/UIUnitModelObj"
import { UIRichText } from "../../../ui/text/UIRichText"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { UnitModelDesc } from "../../../ui/view/ViewResources"
import { RankTitle } from "../../../ui/widgets/RankTitle"
import { TabRow } from "../../../ui/widgets/TabRow"
import { coloured, colourOf } from "../../shared/colours"
import { isAboveItsRider } from "../../shared/profile"
import { type Compartment, type Item, ItemState, type Section } from "./sections"

/**
 * Used when the model's row is missing or has a `skin_scale` of 0.
 */
const MODEL_SCALE = 1.3
/** Model scale for mounts that are much taller than their rider. */
const TALL_SCALE = 0.78
/** Scale of the stage, and of the stage for riders: tall hats must fit. */
const ZOOM = 3.2
const RIDER_ZOOM = 2.6
/** Size of icons in sections without an `iconSize`. */
const ICON_SIZE = 64
/** Scale of the chat bubbles in the list. */
const LISTED_BUBBLE = 0.55
/** Text colour of locked titles and bubbles. */
const GREY = 0x969696

/** A closet: shows all items that the character can wear, with a preview. Its prefab is a `ClosetWindow`. */
export abstract class ClosetView extends BaseView {
  /**
   * The order counts: onInit makes one tab per entry, and the tab's index finds the entry again
   * for its title, dot and sections.
   */
  protected abstract readonly compartments: readonly Compartment[]
  /** Events that report changes of owned or worn items. */
  protected abstract readonly changes: readonly Event[]
  /**
   * Unset until the first SelectSubTab, which onAfterOpen reaches through SelectTab(0).
   */
  section!: Section
  /**
   * Undefined while the section's list is empty; RefreshInfo and the wear button then do nothing.
   */
  chosen: Item | undefined
  #tabs!: TabRow
  #sectionTabs!: TabRow
  #grid!: UIList<ItemCell>
  #rows!: UIList<ItemRow>
  #title!: RankTitle
  #timer = 0
  #model = 0
  /** The look that the model shows, as JSON. */
  #shown = ""

  override onInit(): void {
    this.#title = new RankTitle(this, this.need("stage/imgTitle"))
    this.#grid = this.addList("items/grid", ItemCell)
    this.#rows = this.addList("items/rows", ItemRow)
    this.#tabs = new TabRow(this, "tabs/tab", this.compartments.keys(), tab => this.SelectTab(tab))
    for (const [i, { text }] of this.compartments.entries()) this.#tabs.title(i, GetLanguage(text))
    // Three tabs are built once and reused, so a compartment can offer at most three sections.
    // SelectSubTab renames them and hides the spare ones.
    this.#sectionTabs = new TabRow(this, "sections/section", [0, 1, 2], tab => this.SelectSubTab(tab))
    this.onClick("btnWear", () => {
      if (this.chosen) this.section.wear(this.chosen.id)
    })
  }

  override registerUpdateHandler(): void {
    // These events redraw the marks, the button and the preview but don't build the list again, so
    // an item that has just been unlocked keeps its place until its section is chosen anew.
    for (const event of this.changes) this.addEvent(event, this.RefreshInfo)
    this.addEvent(LoginEventDefine.RECONNECT_NET_LINK, () => this.chosen && this.section.request?.())
  }

  override onAfterOpen(): void {
    // Without this, SelectTab(0) would return early if tab 0 was still current from the last time,
    // and the lists would keep their old content.
    this.#tabs.choose(-1)
    this.SelectTab(0)
  }

  SelectTab(index: number): void {
    if (index === this.#tabs.current) return
    this.#tabs.choose(index)
    // Section 0 may have been current in the former compartment too; SelectSubTab(0) would then
    // stop at its check.
    this.#sectionTabs.choose(-1)
    this.SelectSubTab(0)
  }

  SelectSubTab(index: number): void {
    const sections = this.#sections
    const section = sections[index]
    // An index without an open section is ignored, and `section` keeps its former value.
    if (!section || index === this.#sectionTabs.current) return
    this.#sectionTabs.choose(index)
    this.section = section
    for (const i of [0, 1, 2]) {
      const { buttonFunction } = sections[i] ?? {}
      this.#sectionTabs.node(i).active =
        i < sections.length && (!buttonFunction || ISN("RoleDataCache").CheckFuncOpen(buttonFunction))
      this.#sectionTabs.title(i, sections[i] ? GetLanguage(sections[i].text) : "")
    }
    // Dropped because SetSelectData ignores an item whose id equals the chosen one, even if it
    // comes from another section.
    this.chosen = undefined
    const items = section.list()
    const rank = (item: Item) => Number(section.stateOf(item.id) === ItemState.Locked)
    // Locked items go last, then ids ascend: 5 locked, 9 owned and 2 locked become 9, 2, 5. The
    // sort changes the array from `list()` in place.
    if (!section.keepsOrder) items.sort((a, b) => rank(a) - rank(b) || a.id - b.id)
    const inRows = section.shows === "title" || section.shows === "bubble"
    this.need("items/grid").active = !inRows
    this.need("items/rows").active = inRows
    // The list that isn't in use gets an empty array, so RefreshInfo's updateAll finds no items of
    // the wrong kind in it.
    this.#grid.datas = inRows ? [] : items
    this.#rows.datas = inRows ? items : []
    for (const list of [this.#grid, this.#rows]) list.toStart()
    section.request?.()
    // Must run before SetSelectData, which fills the stage that this call empties.
    this.#prepareStage()
    // Starts on the worn item, or else on the first in sorted order. RefreshInfo updates the dots
    // itself, but an empty list doesn't get that far, so UpdateRed is then called directly.
    const first = items.find(({ id }) => section.stateOf(id) === ItemState.Worn) ?? items[0]
    if (first) this.SetSelectData(first)
    else this.UpdateRed()
  }

  SetSelectData(item: Item): void {
    if (item.id === this.chosen?.id) return
    this.chosen = item
    const { unseen } = this.section
    // Comes before RefreshInfo, which draws the dots.
    if (unseen?.has(item.id)) unseen.markSeen(item.id)
    this.RefreshInfo()
  }

  /** Updates the selected item and its button. */
  RefreshInfo(): void {
    const { chosen, section } = this
    if (!chosen) return
    this.#grid.updateAll()
    this.#rows.updateAll()
    const state = section.stateOf(chosen.id)
    const isLocked = state === ItemState.Locked
    this.need("txtName", Label).text = chosen.name
    this.need("txtLocked").active = isLocked
    // An empty source text also falls back to the general one, because of `||`.
    this.need("txtLocked", Label).text = section.unseen?.sourceOf(chosen.id) || GetLanguage(Texts.StyleNotFoundYet)
    // A locked item gets UseIt here too, but its button stays hidden. A worn item gives TakeOff,
    // or InUse if the section doesn't allow taking off; InUse swaps the button for the mark.
    const word = state !== ItemState.Worn ? Texts.UseIt : section.canTakeOff ? Texts.TakeOff : Texts.InUse
    this.need("btnWear").active = !isLocked && word !== Texts.InUse
    this.need("imgUsed").active = word === Texts.InUse
    this.need("btnWear/Label", Label).text = GetLanguage(word)
    quickTaps.setSubject(this.need("btnWear"), word)
    // Sections with a `look` are previewed on the figure, the others as a title, frame or bubble.
    if (section.look) this.RefreshModel(section.look(chosen.id))
    else this.#showItem(chosen)
    this.#countDown(chosen.time ?? 0)
    this.UpdateRed()
  }

  /** The character's current look. */
  protected ownLook(): Omit<UnitModelDesc, "parent"> {
    return ISN("CommonModel").ownLook()
  }

  /** Shows the character's current look with these changes. */
  RefreshModel(change: Partial<UnitModelDesc>): void {
    const look = { ...this.ownLook(), ...change }
    // RefreshInfo comes here after each event, often with an unchanged look; comparing the JSON
    // avoids building the same model again. The parent node is added after the key is made and
    // isn't part of it.
    const key = JSON.stringify(look)
    if (key === this.#shown) return
    this.#shown = key
    this.removeUnitModel(this.#model)
    const row = configUnitModel.getDataByKey(UIUnitModelObj.getModelId(look.job, look.dressId, look.gender))
    const isTall = isAboveItsRider(look.mount ?? 0)
    const scale = isTall ? TALL_SCALE : row?.skin_scale || MODEL_SCALE
    // The two scales multiply: a tall mount has 3.2 * 0.78, about 2.5, while another mount without
    // a `skin_scale` has 2.6 * 1.3 = 3.38.
    this.need("stage/figure").setScale(look.mount && !isTall ? RIDER_ZOOM : ZOOM)
    const parent = this.need("stage/figure/nodeModel")
    this.#model = this.addUnitModel({ ...look, parent }, undefined, scale)
  }

  UpdateRed(): void {
    for (const [i, { sections }] of this.compartments.entries())
      this.#tabs.dot(
        i,
        sections.some(({ unseen }) => unseen?.count()),
      )
    // Goes through `#sections`, so that the index of a dot matches that of its tab when closed
    // sections are left out.
    for (const i of [0, 1, 2]) this.#sectionTabs.dot(i, !!this.#sections[i]?.unseen?.count())
  }

  get #sections(): readonly Section[] {
    // With no tab chosen the index is -1, and the result is an empty list.
    const { sections = [] } = this.compartments[this.#tabs.current] ?? {}
    return sections.filter(section => !section.function || ISN("RoleDataCache").CheckFuncOpen(section.function))
  }

  #prepareStage(): void {
    const { shows } = this.section
    // Forgetting the key makes RefreshModel build the figure again even for the same look, since
    // the model is removed here.
    this.#shown = ""
    this.removeUnitModel(this.#model)
    this.need("stage/imgIcon").active = shows === "frame"
    this.need("stage/imgTitle").active = shows === "title"
    this.need("stage/bubble").active = shows === "bubble"
    this.need("time").active = false
    // A section without items doesn't reach RefreshInfo, so the button, marks and name of the last
    // section are cleared here.
    for (const path of ["btnWear", "imgUsed", "txtLocked"]) this.need(path).active = false
    this.need("txtName", Label).text = ""
  }

  #showItem({ id, icon: [atlas, name] }: Item): void {
    const { shows } = this.section
    if (shows === "title") this.#title.SetRankTitle(id)
    else if (shows === "frame") this.loadIcon(this.need("stage/imgIcon", Sprite), atlas, name)
    else showBubble(this, this.need("stage/bubble"), id)
  }

  #countDown(end: number): void {
    // The timer of the item selected before must go, or two timers would write to the same text.
    this.removeTimer(this.#timer)
    const show = () => {
      const left = end - TimeUtil.serverTime
      this.need("time").active = left > 0
      if (left <= 0) this.removeTimer(this.#timer)
      // 90000 seconds are 1 day or 25 hours, and 25 % 24 leaves 1, so the text says 1 day and 1
      // hour. Less than a day is shown as a clock.
      const days = Math.floor(left / DAY)
      const text = days
        ? textWith(Texts.DaysHours, days, Math.floor(left / HOUR) % 24)
        : TimeUtil.formatENTimeStringForSecond(left)
      const line = `${GetLanguage(Texts.StyleIsYoursFor)}${coloured(text, 0x3ff125)}`
      this.need("time", UIRichText).text = `<b><outline width=2 color=#181b1f>${line}</outline></b>`
    }
    if (end > TimeUtil.serverTime) this.#timer = this.every(1, show)
    // Called at once so that the text doesn't wait for the first second, and so that an item
    // without an end hides the node.
    show()
  }
}

/** The common part of cells and rows. */
abstract class ItemView extends ListItem<Item, ClosetView> {
  override onRender(item: Item): void {
    const { section, chosen } = this.view
    const state = section.stateOf(item.id)
    this.need("imgSelected").active = item.id === chosen?.id
    this.need("imgUsed").active = state === ItemState.Worn
    this.need("imgLock").active = state === ItemState.Locked
    this.need("imgDot").active = !!section.unseen?.has(item.id)
    this.need("imgTime").active = !!item.time
    this.show(item, state === ItemState.Locked)
  }

  override onTap(): void {
    this.view.SetSelectData(this.data)
  }

  protected abstract show(item: Item, isLocked: boolean): void
}

class ItemCell extends ItemView {
  protected override show({ icon, background }: Item, isLocked: boolean): void {
    const [frame, picture] = [this.need("imgFrame", Sprite), this.need("imgIcon", Sprite)]
    const [atlas, name, type] = icon
    picture.node.width = picture.node.height = this.view.section.iconSize ?? ICON_SIZE
    this.view.loadIcon(picture, atlas, name, undefined, type)
    const [folder, sheet] = background ?? ["icon_equip", "zjm_ui_pinzhikuangbai"]
    this.view.loadIcon(frame, folder, sheet)
    // Set in both cases, so an item that is unlocked while on view loses its grey at the next
    // updateAll.
    frame.grey = picture.grey = isLocked
  }
}

class ItemRow extends ItemView {
  #title!: RankTitle

  override onInit(): void {
    this.#title = new RankTitle(this.view, this.need("imgTitle"))
  }

  protected override show({ id }: Item, isLocked: boolean): void {
    const isTitle = this.view.section.shows === "title"
    this.need("imgTitle").active = isTitle
    this.need("bubble").active = !isTitle
    if (isTitle) {
      this.#title.SetRankTitle(id)
      this.need("imgTitle/icon", Sprite).grey = isLocked
      if (isLocked) update(this.need("imgTitle/icon/Label", Label), { gradient: [GREY, GREY], outlineColor: 0 })
    } else {
      showBubble(this.view, this.need("bubble"), id, LISTED_BUBBLE)
      this.need("bubble", Sprite).grey = isLocked
      // Has to come after showBubble, which sets the text colour on each call; that call also
      // gives an unlocked row its own colour back.
      if (isLocked) this.need("bubble/txtSample", Label).color = GREY
    }
  }
}

/** Shows a chat bubble with a sample text. */
function showBubble(view: BaseView, node: Node, id: number, scale = 1): void {
  // The default bubble is smaller than the others. In the list, 326 x 160 at 0.55 becomes about
  // 179 x 88; the text isn't scaled here.
  const [width, height] = id === DEFAULT_COSMETIC ? [260, 111] : [326, 160]
  node.setSize(width * scale, height * scale)
  const row = configChat_bubble.getDataByKey(id)
  view.loadIcon(node.get(Sprite)!, "chat", row?.icon ?? "")
  need(node, "txtSample", Label).color = colourOf(row?.text_color ?? "0")
}
