import { printLogErr, printLogException } from "../../base/log"
import { ObjectPool } from "../../base/ObjectPool"
import { workClock } from "../../base/workClock"
import { viewRequests } from "../../core/viewRequests"
import { Layout } from "../../engine/components/Layout"
import type { ScrollView } from "../../engine/components/ScrollView"
import { frame } from "../../engine/frame"
import { type Node, NodeEvent } from "../../engine/Node"
import { quickTaps } from "../../engine/quickTaps"
import type { BaseView } from "../view/BaseView"
import { type ItemPos, ListGeometry } from "./ListGeometry"
import type { ListItem } from "./ListItem"

type DataOf<Item> = Item extends ListItem<infer Data> ? Data : never

/** Tolerance for the end of the list, in units of the screen. */
const END_TOLERANCE = 0.5

/** The part of `UIList` that creates, places and fills rows. */
export abstract class RowList<Item extends ListItem> {
  /** If false, there is a row for every element, and the content's layout places the rows. */
  virtual = true
  /** Whether the list keeps its scroll position when the view is closed and opened again. */
  keepsScrollPosition = false
  /** Whether the list starts again after its last row. */
  cyclic = false
  /** Whether rows that don't fill the window are centred. */
  lackCenter = false
  /** Whether the list can be dragged even if the rows don't fill the window. */
  lackSlide = false
  /** Time budget per frame for creating rows, in milliseconds; 0 creates all rows at once. */
  frameRenderTime = 0
  /** At most this number plus 1 rows are created per frame. */
  frameMaxNum = 0
  /** Runs after each update in which the last element is visible. */
  inBottomFunc: (() => void) | null = null
  /** The next page is requested when the hidden rest of the list is at most this long. */
  prefetchDistance = 0
  scrollView!: ScrollView
  view!: BaseView
  /** The first visible row. */
  firstListId = 0
  /** Number of visible rows. */
  displayItemNum = 0

  protected geometry: ListGeometry | null = null
  #template: Node | null = null
  #pool!: ObjectPool<Item>
  readonly #rows = new Map<number, Item>()
  /** Rows that have left the window but are still children of the content. They are reused first. */
  readonly #spare: Item[] = []
  #datas: readonly DataOf<Item>[] | null = null
  #nextPage: (() => boolean) | null = null
  /** Number of elements when the last page was requested; -1 if none was. */
  #countAtRequest = -1
  /**
   * The connection on which it was requested. After a reconnect the page is requested again, as the reply may be lost.
   */
  #connectionAtRequest = 0
  /** The version of the data. Rows with an older version must be rendered again. */
  #version = 0
  /** Whether visible rows are missing or show old data. */
  #isIncomplete = false
  #isBusy = false
  #hasResized = false
  #lastBatch = -1
  #updateRate = 0
  #toSkip = 0

  /** Initialises a new row with its node. */
  protected abstract initRow(row: Item, node: Node): void
  /** Runs after a row has been rendered. */
  protected abstract onRowRendered(row: Item): void
  /** Runs after the length of rows or of the window has changed. */
  protected abstract onLengthChanged(): void

  init(scrollView: ScrollView, view: BaseView, itemClass: new () => Item): void {
    const { content, node } = scrollView
    if (!content) {
      printLogErr(`${node.name}'s ScrollView unset content!`)
      return
    }
    this.scrollView = scrollView
    this.view = view
    this.#pool = new ObjectPool(itemClass, 10, false)
    const layout = content.get(Layout) ?? content.add(Layout)
    const template = content.children[0] ?? null
    template?.removeFromParent()
    if (layout.resizeMode === "children") template?.setSize(layout.cellWidth, layout.cellHeight)
    content.removeAllChildren()
    this.#template = template
    this.geometry = new ListGeometry(layout, content, template ?? content, scrollView.vertical)
    node.on(NodeEvent.Scrolling, this.#onScrolling, this)
    node.on(NodeEvent.Destroyed, this.destroy, this)
    content.parent!.on(NodeEvent.SizeChanged, this.#onWindowSize, this)
  }

  /** Whether `init` has succeeded. Logs an error if not, unless `log` is false. */
  checkInited(log = true): boolean {
    if (!this.geometry && log) printLogErr("List initialization not completed!")
    return !!this.geometry
  }

  /**
   * A function that requests the next page and returns whether there is one. It is called when the player scrolls near
   * the end, and again only after the list has changed its length or the client has reconnected. Set it again when the
   * list starts over.
   */
  set nextPage(request: (() => boolean) | null) {
    this.#nextPage = request
    this.#countAtRequest = -1
  }

  get datas(): readonly DataOf<Item>[] | null {
    return this.#datas
  }

  /** Renders every row again. Null only removes the data and leaves the rows unchanged. */
  set datas(datas: readonly DataOf<Item>[] | null) {
    if (!this.geometry) return
    if ((datas?.length ?? 0) < (this.#datas?.length ?? 0)) this.#countAtRequest = -1
    this.#datas = datas
    if (!datas) return
    this.#version++
    this.#isIncomplete = true
    this.#measure()
    this.refresh()
  }

  updateAll(): void {
    this.datas = this.#datas
  }

  /** Replaces the data by the same elements plus more at the end. Doesn't render existing rows again. */
  extend(datas: readonly DataOf<Item>[]): void {
    if (!this.geometry) return
    this.#datas = datas
    this.#measure()
    this.refresh()
  }

  /** Renders single rows again, if they exist. */
  updateItem(listIds: number | readonly number[]): void {
    for (const id of typeof listIds === "number" ? [listIds] : listIds) {
      const row = this.#rows.get(id)
      if (row) this.#fill(row)
    }
  }

  clearData(): void {
    this.#datas = null
    this.#isIncomplete = false
    this.firstListId = this.displayItemNum = 0
    if (this.geometry) this.geometry.count = 0
    this.#spare.push(...this.#rows.values())
    this.#rows.clear()
    this.#freeSpare()
  }

  /** Scrolls to the start at once. */
  toStart(): void {
    if (!this.geometry) return
    const start = this.geometry.startsAtCorner ? 0 : Number.POSITIVE_INFINITY
    this.scrollView.scrollToOffset({ x: start, y: start })
  }

  /** The existing rows. */
  get items(): Item[] {
    return [...this.#rows.values()]
  }

  get node(): Node {
    return this.scrollView.node
  }

  get content(): Node {
    return this.scrollView.content!
  }

  set width(value: number) {
    this.node.width = value
  }

  set height(value: number) {
    this.node.height = value
  }

  /** Number of scroll events that are skipped between two updates, 0 to 6. */
  get updateRate(): number {
    return this.#updateRate
  }

  set updateRate(value: number) {
    if (value >= 0 && value <= 6) this.#updateRate = value
  }

  /** Whether the player can scroll the list. */
  get touchEvent(): boolean {
    return this.scrollView.enabled
  }

  set touchEvent(value: boolean) {
    this.scrollView.enabled = value
  }

  getItemByListId(listId: number): Item | undefined {
    return this.#rows.get(listId)
  }

  /**
   * Returns the position of a row. For rows that don't exist yet, only virtual lists and lists with a `frameRenderTime`
   * return a position; others return undefined.
   */
  getItemPos(listId: number): ItemPos | undefined {
    if (this.virtual || this.frameRenderTime > 0) return this.geometry?.posOf(listId)
    const node = this.#rows.get(listId)?.node
    if (!node) return undefined
    const { x, y, width, height, anchorX, anchorY } = node
    const left = x - width * anchorX
    const bottom = y - height * anchorY
    return { id: listId, x, y, left, right: left + width, top: bottom + height, bottom }
  }

  getDisplayRange(): { top: ItemPos; bottom: ItemPos } | undefined {
    const { firstListId, displayItemNum } = this
    const top = displayItemNum ? this.getItemPos(firstListId) : undefined
    const bottom = top && this.getItemPos(firstListId + displayItemNum - 1)
    return top && bottom && { top, bottom }
  }

  /** Whether the last element is visible. True for an empty list. */
  getIsShowBottomItem(lastIndex = (this.#datas?.length ?? 0) - 1): boolean {
    return !this.#datas || !this.displayItemNum || this.firstListId + this.displayItemNum - 1 === lastIndex
  }

  /** Sets the length of each row. Call it before setting `datas`. */
  setCustomItemsSize(datas: readonly unknown[], sizeOf: (index: number) => number, reset = false): void {
    if (reset) this.clearCustomSize()
    for (const index of datas.keys()) this.setCustomItemSize(index, sizeOf(index))
  }

  setCustomItemSize(listId: number, size: number): void {
    this.geometry?.customSize.set(listId, size)
  }

  clearCustomSize(): void {
    this.geometry?.customSize.clear()
  }

  setTemplateNodeSize({ width, height }: { width: number; height: number }): void {
    this.#template?.setSize(width, height)
  }

  /** Runs every frame. Creates and renders missing rows within the frame's budget. */
  update(): void {
    if (!this.#isIncomplete || !this.#datas || this.#isBusy) return
    const { frameRenderTime, frameMaxNum } = this
    const isLimited = frameRenderTime > 0
    if (isLimited && this.#lastBatch === frame.count) return
    this.#lastBatch = frame.count
    // Only a list without rows can wait for a frame with time left: outdated rows must be replaced soon.
    if (isLimited && !this.#rows.size && !this.#spare.length && !frame.hasTime) return
    this.#isBusy = true
    const start = workClock.now()
    const end = this.firstListId + this.displayItemNum
    let done = 0
    let id = this.firstListId
    for (; id < end; id++) {
      const row = this.#rows.get(id)
      if (row?.version === this.#version) continue
      if (isLimited && (done > frameMaxNum || (done && workClock.now() - start > frameRenderTime))) break
      this.#show(id, row)
      done++
    }
    this.#isBusy = false
    if (id >= end) {
      this.#isIncomplete = false
      this.#freeSpare()
    }
    if (this.#hasResized) this.#placeAll()
  }

  destroy(): void {
    if (!this.geometry) return
    this.clearData()
    this.scrollView.content?.parent?.off(NodeEvent.SizeChanged, this.#onWindowSize, this)
    this.geometry = null
    this.#template?.destroy()
    this.#pool.destroy(true)
  }

  /** Distance from the start of the list to the start of the window. */
  protected get offset(): number {
    const { scrollView, content } = this
    const { startsAtCorner, isVertical } = this.geometry!
    const fromCorner = isVertical ? scrollView.offsetY : scrollView.offsetX
    if (startsAtCorner) return fromCorner
    const { width, height } = content.parent!
    return (isVertical ? content.height - height : content.width - width) - fromCorner
  }

  /** Updates the range of visible rows: removes rows that have left the window and creates missing ones. */
  protected refresh(): void {
    const { geometry, virtual } = this
    if (!geometry) return
    this.#toSkip = this.#updateRate
    let first = 0
    let end = this.#datas?.length ?? geometry.count
    if (virtual) {
      if (this.cyclic) this.#wrap(geometry)
      const { offset } = this
      end = geometry.endBefore(offset + geometry.windowLength)
      first = Math.min(geometry.firstFrom(offset), end)
    }
    if (first !== this.firstListId || end !== first + this.displayItemNum) {
      this.firstListId = first
      this.displayItemNum = end - first
      this.#isIncomplete = true
      for (const [id, row] of this.#rows) {
        if (id >= first && id < end) continue
        this.#rows.delete(id)
        this.#spare.push(row)
      }
    }
    if (this.#isIncomplete) this.update()
    if (virtual && end > first && this.inBottomFunc && this.getIsShowBottomItem()) this.inBottomFunc()
    if (virtual && this.#datas) this.#requestPage(geometry)
  }

  #requestPage({ contentLength, windowLength }: ListGeometry): void {
    const count = this.#datas?.length ?? 0
    const { reconnects } = viewRequests
    if (!this.#nextPage || (count === this.#countAtRequest && reconnects === this.#connectionAtRequest)) return
    if (contentLength - windowLength - this.offset > this.prefetchDistance + END_TOLERANCE) return
    // The reply may arrive before the call returns.
    this.#countAtRequest = count
    this.#connectionAtRequest = reconnects
    if (!this.#nextPage()) this.#countAtRequest = -1
  }

  #onScrolling(): void {
    if (this.#toSkip > 0 && !this.#isIncomplete) {
      this.#toSkip--
      return
    }
    this.refresh()
  }

  #onWindowSize(): void {
    if (this.#datas) this.#placeAll()
  }

  /** Places all rows again after a change of lengths. */
  #placeAll(): void {
    this.#hasResized = false
    this.#measure()
    if (this.virtual) for (const row of this.#rows.values()) this.#place(row)
    this.onLengthChanged()
    this.refresh()
  }

  /** Updates the geometry and the length of the content. */
  #measure(): void {
    const { content, virtual } = this
    const geometry = this.geometry!
    const window = content.parent!
    geometry.layout.enabled = !virtual
    geometry.count = this.#datas?.length ?? 0
    geometry.windowLength = geometry.isVertical ? window.height : window.width
    geometry.cyclic = this.cyclic
    geometry.lackCenter = this.lackCenter
    geometry.lackSlide = this.lackSlide
    geometry.measure()
    if (!virtual) return
    if (geometry.isVertical) content.height = geometry.contentLength
    else content.width = geometry.contentLength
  }

  /** Moves a cyclic list back by one period when it has left the first one. */
  #wrap({ period, startsAtCorner, isVertical }: ListGeometry): void {
    const { offset, content, scrollView } = this
    const step = offset < 0 ? period : offset > period ? -period : 0
    if (!step) return
    const fromCorner = startsAtCorner ? step : -step
    if (isVertical) {
      content.y += fromCorner
      scrollView.shiftAutoScroll(0, fromCorner)
    } else {
      content.x -= fromCorner
      scrollView.shiftAutoScroll(fromCorner, 0)
    }
  }

  #show(id: number, known?: Item): void {
    const row = known ?? this.#take(id)
    if (!row) return
    if (this.virtual) this.#place(row)
    this.#fill(row)
    row.version = this.#version
  }

  #take(id: number): Item | undefined {
    const template = this.#template
    if (!template) {
      printLogErr("不存在模板item")
      return undefined
    }
    const row = this.#spare.pop() ?? this.#pool.alloc()
    if (!row.node?.isValid) this.#make(row, template)
    if (this.virtual) this.#resize(row.node, id, template)
    row.listId = id
    row.node.name = String(id)
    if (row.node.parent !== this.content) this.content.addChild(row.node)
    // The layout places rows in the order of their nodes.
    if (!this.virtual) row.node.siblingIndex = id
    this.#rows.set(id, row)
    return row
  }

  #make(row: Item, template: Node): void {
    const node = nodeInstantiate.instantiate(template)
    try {
      this.initRow(row, node)
    } catch (error) {
      printLogException(error, `[UIList] view: ${this.view.name} list: ${this.node.name}`)
    }
    if (row.adaptiveSize) node.on(NodeEvent.SizeChanged, () => this.#onRowSize(row))
  }

  /** Gives a row the length that the list expects, so that `#onRowSize` notices any other one. */
  #resize(node: Node, id: number, { width, height }: Node): void {
    const length = this.geometry!.lengthOf(id)
    if (this.geometry!.isVertical) node.setSize(width, length)
    else node.setSize(length, height)
  }

  #place({ node, listId }: Item): void {
    node.setPosition(this.geometry!.xOf(listId), this.geometry!.yOf(listId))
  }

  #fill(row: Item): void {
    if (!this.#datas) return
    row.index = row.listId % this.#datas.length
    row.data = this.#datas[row.index]
    quickTaps.setSubject(row.node, row.subjectOf(row.data))
    try {
      row.onRender(row.data, row.index)
    } catch (error) {
      printLogException(error, `[UIList] view: ${this.view.name} list: ${this.node.name}`)
    }
    this.onRowRendered(row)
  }

  #onRowSize(row: Item): void {
    const { isVertical, rowLength, customSize } = this.geometry!
    const length = isVertical ? row.node.height : row.node.width
    // Ignores rows that are waiting for reuse.
    if (!this.virtual || this.#rows.get(row.listId) !== row) return
    if (length === (customSize.get(row.listId) ?? rowLength)) return
    customSize.set(row.listId, length)
    if (this.#isBusy) {
      this.#hasResized = true
      return
    }
    // Missing rows are created in the next frame: while this row's layout runs, the row can't be reused.
    this.#lastBatch = frame.count
    this.#placeAll()
  }

  #freeSpare(): void {
    for (const row of this.#spare) this.#pool.free(row)
    this.#spare.length = 0
  }
}
