import { layOut } from "../../engine/components/Layout"
import type { ScrollView } from "../../engine/components/ScrollView"
import { type Node, NodeEvent } from "../../engine/Node"
import { platform } from "../../engine/platform"
import type { BaseView } from "../view/BaseView"
import type { ListItem } from "./ListItem"
import { RowList } from "./RowList"

export enum SlideType {
  NORMAL = 1,
  /** Stops with a row at the start of the window. */
  ADHERING = 2,
}

export enum SelectedType {
  /** Rows can't be selected. */
  NONE = 0,
  SINGLE = 1,
  MULT = 2,
}

/** Duration of the movement to the nearest row, in seconds. */
const SNAP_TIME = 0.7

/**
 * A list in a scroll view that only creates the visible rows. The first child of the scroll view's content is the
 * template of the rows, and the content's layout sets their direction and spacing. Create a list with the view's
 * `addUIList`, set its options, then set `datas`.
 */
export class UIList<Item extends ListItem = ListItem> extends RowList<Item> {
  /** How rows are selected by taps. Set it before `datas`: rows that already exist don't react to taps. */
  selectedMode = SelectedType.NONE
  /** Whether selecting the selected row again counts as a selection. */
  repeatEventSingle = false
  #selectedId = -1
  readonly #selectedIds = new Set<number>()
  #slideMode = SlideType.NORMAL
  /** The target of the current `scrollTo`. `until` is the time at which it ends. */
  #target: { id: number; ratio?: number; until: number } | null = null
  #snapping = false
  /** Whether the player has released the list while it was snapping. After that, it only snaps when released. */
  #interrupted = false

  override init(scrollView: ScrollView, view: BaseView, itemClass: new () => Item): void {
    super.init(scrollView, view, itemClass)
    if (!this.geometry) return
    this.slideMode = this.#slideMode
    scrollView.node.on(NodeEvent.ScrollEnded, this.#onScrollEnded, this)
    scrollView.node.on(NodeEvent.ScrollReleased, this.#onReleased, this)
  }

  get slideMode(): SlideType {
    return this.#slideMode
  }

  set slideMode(mode: SlideType) {
    this.#slideMode = mode
    if (mode === SlideType.NORMAL) return
    this.cyclic = false
    if (this.geometry) this.scrollView.inertia = this.scrollView.wheel = false
  }

  /** The scroll view that handles drags across the list's direction. Only needed if it doesn't contain the list. */
  get outScroll(): ScrollView | null {
    return this.scrollView.outer
  }

  set outScroll(outer: ScrollView | null) {
    this.scrollView.outer = outer
  }

  /** The row that was selected last; −1 for none. */
  get selectedId(): number {
    return this.#selectedId
  }

  set selectedId(id: number) {
    const { selectedMode } = this
    const row = this.getItemByListId(id)
    if (selectedMode === SelectedType.SINGLE) {
      if (id === this.#selectedId && !this.repeatEventSingle) return
      const last = this.getItemByListId(this.#selectedId)
      this.#selectedId = id
      if (row) select(row, true)
      if (last && last !== row) select(last, false)
    } else if (selectedMode === SelectedType.MULT && row) {
      this.#selectedId = id
      this.#mark(id, !row.selected)
      select(row, !row.selected)
    }
  }

  getMultSelected(): number[] {
    return [...this.#selectedIds]
  }

  hasMultSelected(id: number): boolean {
    return this.#selectedIds.has(id)
  }

  /** Without `add`, selects only these rows. With it, adds them to the selection (true) or removes them (false). */
  setMultSelected(ids: number | readonly number[], add?: boolean): void {
    if (!this.checkInited()) return
    if (add === undefined) this.#selectedIds.clear()
    for (const id of typeof ids === "number" ? [ids] : ids) this.#mark(id, add !== false)
    this.updateAll()
  }

  /**
   * Scrolls a row to the start of the window, behind the padding. `offsetRatio` is the distance from the start instead,
   * as a fraction of the window's length.
   */
  scrollTo(listId: number, seconds = 0.5, offsetRatio?: number): void {
    const { geometry, scrollView } = this
    if (!geometry) return
    if (!this.virtual) layOut(this.content)
    const last = geometry.count * geometry.copies - 1
    const id = Math.max(Math.min(listId, last), 0)
    const pos = this.getItemPos(id)
    if (!pos) return
    const near = [pos.left, pos.right, pos.top, pos.bottom][geometry.direction - 1]!
    const before = offsetRatio === undefined ? geometry.startPadding : offsetRatio * geometry.windowLength
    const distance = Math.abs(near) - before - this.offset
    scrollView.stopAutoScroll()
    this.#target = null
    if (Math.abs(distance) <= 0.5) return
    const { startsAtCorner, isVertical } = geometry
    const step = startsAtCorner ? distance : -distance
    const time = Math.max(seconds, 0)
    if (time) this.#target = { id, ratio: offsetRatio, until: platform.now() + time * 1000 }
    const { offsetX, offsetY } = scrollView
    scrollView.scrollToOffset(isVertical ? { x: offsetX, y: offsetY + step } : { x: offsetX + step, y: offsetY }, time)
  }

  /** The row that is nearest to the start of the window. */
  get nearestListId(): number | undefined {
    const { geometry, firstListId, displayItemNum, offset } = this
    if (!geometry || !displayItemNum) return undefined
    const middleOf = (id: number) => geometry.startOf(id) + geometry.lengthOf(id) / 2
    const last = firstListId + displayItemNum - 1
    if (last === geometry.count * geometry.copies - 1 && offset + geometry.windowLength > middleOf(last)) return last
    let id = firstListId
    while (id < last && geometry.startOf(id) + geometry.lengthOf(id) < offset) id += geometry.perLine
    return offset > middleOf(id) ? id + geometry.perLine : id
  }

  /** Scrolls to the nearest row. */
  adhere(): void {
    if (!this.checkInited()) return
    const { geometry, offset, nearestListId } = this
    const { contentLength, windowLength } = geometry!
    // A list that was dragged past its end first returns by itself.
    const isPastEnd = offset < -0.5 || offset + windowLength > Math.max(contentLength, windowLength) + 0.5
    if (isPastEnd || nearestListId === undefined) return
    this.scrollTo(nearestListId, SNAP_TIME)
    this.#snapping = !!this.#target
  }

  protected override initRow(row: Item, node: Node): void {
    row.init(this, node, this.view)
    if (this.selectedMode === SelectedType.NONE) return
    const choose = () => {
      this.selectedId = row.listId
      row.onItemClick()
    }
    // Keep the row's own click handler.
    if (this.view.getComponentClickCallBack(node)) node.on(NodeEvent.Click, choose)
    else this.view.onClick(node, choose)
  }

  protected override onRowRendered(row: Item): void {
    if (this.selectedMode === SelectedType.SINGLE) select(row, row.listId === this.#selectedId)
    else if (this.selectedMode === SelectedType.MULT) select(row, this.hasMultSelected(row.listId))
  }

  /** Adjusts the current `scrollTo` to the row's new position. */
  protected override onLengthChanged(): void {
    const target = this.#target
    if (target) this.scrollTo(target.id, (target.until - platform.now()) / 1000, target.ratio)
  }

  #mark(id: number, selected: boolean): void {
    if (selected) this.#selectedIds.add(id)
    else this.#selectedIds.delete(id)
  }

  #onScrollEnded(): void {
    this.#target = null
    this.refresh()
    if (this.#slideMode !== SlideType.ADHERING) return
    if (!this.#snapping) this.adhere()
    else if (!this.#interrupted) this.#snapping = false
  }

  #onReleased(): void {
    this.#target = null
    if (this.#slideMode !== SlideType.ADHERING) return
    if (this.#snapping) this.#interrupted = true
    this.adhere()
  }
}

function select(row: ListItem, selected: boolean): void {
  row.selected = selected
  row.onSelected(selected)
}
