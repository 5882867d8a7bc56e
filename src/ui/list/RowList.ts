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

/** A list that lies so close to its end is there. */
const NEAR = 0.5

/** The rows of a `UIList`: which there are, where they stand and what they show. */
export abstract class RowList<Item extends ListItem> {
  /** False: a row for every element, placed by the content's own layout. */
  virtual = true
  /** Whoever closes the view and comes back finds it where it was, not at its beginning. */
  keepsPlace = false
  /** After the last row comes the first again. */
  cyclic = false
  /** Rows that don't fill the window stand in its middle. */
  lackCenter = false
  /** Rows that don't fill the window can be pulled all the same. */
  lackSlide = false
  /** Milliseconds a frame for making rows; 0 makes all at once. */
  frameRenderTime = 0
  /** How many rows are made a frame, and then one more. */
  frameMaxNum = 0
  /** Told while the last element can be seen: time to ask for more. */
  inBottomFunc: (() => void) | null = null
  /** How much of the list may still lie below what is seen when its next page is asked for. */
  ahead = 0
  scrollView!: ScrollView
  view!: BaseView
  /** The rows to be seen: the first and how many. */
  firstListId = 0
  displayItemNum = 0

  protected geometry: ListGeometry | null = null
  #template: Node | null = null
  #pool!: ObjectPool<Item>
  readonly #rows = new Map<number, Item>()
  /** No longer to be seen, but still below the content: the first to be used again. */
  readonly #spare: Item[] = []
  #datas: readonly DataOf<Item>[] | null = null
  #nextPage: (() => boolean) | null = null
  /** How many elements there were when more was asked for. */
  #askedAt = -1
  /** On which line that was: a broken one may have taken the answer along. */
  #askedOn = 0
  /** Grows when every row must be filled anew. */
  #filling = 0
  /** Some rows are missing or show old data. */
  #isBehind = false
  #isBusy = false
  #hasResized = false
  #lastBatch = -1
  #updateRate = 0
  #toSkip = 0

  /** Gives a new row its node. */
  protected abstract wakeRow(row: Item, node: Node): void
  /** A row was filled. */
  protected abstract onRowFilled(row: Item): void
  /** Rows changed their length. */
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

  /** Whether `init` has found all it needs. */
  checkInited(log = true): boolean {
    if (!this.geometry && log) printLogErr("List initialization not completed!")
    return !!this.geometry
  }

  /**
   * Asks for more of the list, and says whether there was more to ask for. It is called when the end comes near, and not again
   * before the list has changed its length or the line was broken. Set it anew where the list begins anew.
   */
  set nextPage(ask: (() => boolean) | null) {
    this.#nextPage = ask
    this.#askedAt = -1
  }

  get datas(): readonly DataOf<Item>[] | null {
    return this.#datas
  }

  /** Fills every row anew. Null only forgets the data; the rows stay as they are. */
  set datas(datas: readonly DataOf<Item>[] | null) {
    if (!this.geometry) return
    if ((datas?.length ?? 0) < (this.#datas?.length ?? 0)) this.#askedAt = -1
    this.#datas = datas
    if (!datas) return
    this.#filling++
    this.#isBehind = true
    this.#measure()
    this.refresh()
  }

  updateAll(): void {
    this.datas = this.#datas
  }

  /** Takes the same elements with more at their end: rows that are there stay as they are. */
  extend(datas: readonly DataOf<Item>[]): void {
    if (!this.geometry) return
    this.#datas = datas
    this.#measure()
    this.refresh()
  }

  /** Fills single rows anew, as far as they are there. */
  updateItem(listIds: number | readonly number[]): void {
    for (const id of typeof listIds === "number" ? [listIds] : listIds) {
      const row = this.#rows.get(id)
      if (row) this.#fill(row)
    }
  }

  clearData(): void {
    this.#datas = null
    this.#isBehind = false
    this.firstListId = this.displayItemNum = 0
    if (this.geometry) this.geometry.count = 0
    this.#spare.push(...this.#rows.values())
    this.#rows.clear()
    this.#freeSpare()
  }

  /** Back to its beginning, whatever it shows next. */
  toStart(): void {
    if (!this.geometry) return
    const start = this.geometry.beginsAtCorner ? 0 : Number.POSITIVE_INFINITY
    this.scrollView.scrollToOffset({ x: start, y: start })
  }

  /** The rows that exist. */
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

  /** Scroll steps that pass between two looks at the window: 0 to 6. */
  get updateRate(): number {
    return this.#updateRate
  }

  set updateRate(value: number) {
    if (value >= 0 && value <= 6) this.#updateRate = value
  }

  /** Off, the list stands still under a finger. */
  get touchEvent(): boolean {
    return this.scrollView.enabled
  }

  set touchEvent(value: boolean) {
    this.scrollView.enabled = value
  }

  getItemByListId(listId: number): Item | undefined {
    return this.#rows.get(listId)
  }

  /** Where a row stands, or would. */
  getItemPos(listId: number): ItemPos | undefined {
    if (this.virtual) return this.geometry?.posOf(listId)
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

  /** Whether the last element can be seen; so it is where there is none. */
  getIsShowBottomItem(lastIndex = (this.#datas?.length ?? 0) - 1): boolean {
    return !this.#datas || !this.displayItemNum || this.firstListId + this.displayItemNum - 1 === lastIndex
  }

  /** The length of each row, by its index; before `datas` is set. */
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

  /** Every frame: makes and fills rows that are due, as many as its share allows. */
  update(): void {
    if (!this.#isBehind || !this.#datas || this.#isBusy) return
    const { frameRenderTime, frameMaxNum } = this
    const isLimited = frameRenderTime > 0
    if (isLimited && this.#lastBatch === frame.count) return
    this.#lastBatch = frame.count
    // Only a list that shows nothing yet can wait: old rows must not stay for long.
    if (isLimited && !this.#rows.size && !this.#spare.length && !frame.hasTime) return
    this.#isBusy = true
    const start = workClock.now()
    const end = this.firstListId + this.displayItemNum
    let done = 0
    let id = this.firstListId
    for (; id < end; id++) {
      const row = this.#rows.get(id)
      if (row?.filling === this.#filling) continue
      if (isLimited && (done > frameMaxNum || (done && workClock.now() - start > frameRenderTime))) break
      this.#show(id, row)
      done++
    }
    this.#isBusy = false
    if (id >= end) {
      this.#isBehind = false
      this.#freeSpare()
    }
    if (this.#hasResized) this.#settle()
  }

  destroy(): void {
    if (!this.geometry) return
    this.clearData()
    this.scrollView.content?.parent?.off(NodeEvent.SizeChanged, this.#onWindowSize, this)
    this.geometry = null
    this.#template?.destroy()
    this.#pool.destroy(true)
  }

  /** How far the window's beginning is from the list's. */
  protected get offset(): number {
    const { scrollView, content } = this
    const { beginsAtCorner, isVertical } = this.geometry!
    const fromCorner = isVertical ? scrollView.offsetY : scrollView.offsetX
    if (beginsAtCorner) return fromCorner
    const { width, height } = content.parent!
    return (isVertical ? content.height - height : content.width - width) - fromCorner
  }

  /** Finds the rows that can be seen now, gives up the others and makes those that are missing. */
  protected refresh(): void {
    const { geometry, virtual } = this
    if (!geometry) return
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
      this.#isBehind = true
      for (const [id, row] of this.#rows) {
        if (id >= first && id < end) continue
        this.#rows.delete(id)
        this.#spare.push(row)
      }
    }
    if (this.#isBehind) this.update()
    if (virtual && end > first && this.inBottomFunc && this.getIsShowBottomItem()) this.inBottomFunc()
    if (virtual && this.#datas) this.#askForMore(geometry)
  }

  #askForMore({ contentLength, windowLength }: ListGeometry): void {
    const count = this.#datas?.length ?? 0
    const { reconnects: lines } = viewRequests
    if (!this.#nextPage || (count === this.#askedAt && lines === this.#askedOn)) return
    if (contentLength - windowLength - this.offset > this.ahead + NEAR) return
    // The answer may come before the call is over.
    this.#askedAt = count
    this.#askedOn = lines
    if (!this.#nextPage()) this.#askedAt = -1
  }

  #onScrolling(): void {
    if (this.#toSkip > 0 && !this.#isBehind) {
      this.#toSkip--
      return
    }
    this.#toSkip = this.#updateRate
    this.refresh()
  }

  #onWindowSize(): void {
    if (this.#datas) this.#settle()
  }

  /** Lengths have changed: every row moves to its new place. */
  #settle(): void {
    this.#hasResized = false
    this.#measure()
    if (this.virtual) for (const row of this.#rows.values()) this.#place(row)
    this.onLengthChanged()
    this.refresh()
  }

  /** Gives the content its length. */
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

  /** Keeps an endless list within its first round. */
  #wrap({ period, beginsAtCorner, isVertical }: ListGeometry): void {
    const { offset, content, scrollView } = this
    const step = offset < 0 ? period : offset > period ? -period : 0
    if (!step) return
    const fromCorner = beginsAtCorner ? step : -step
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
    row.filling = this.#filling
  }

  #take(id: number): Item | undefined {
    const template = this.#template
    if (!template) {
      printLogErr("不存在模板item")
      return undefined
    }
    const row = this.#spare.pop() ?? this.#pool.alloc()
    if (!row.node?.isValid) this.#make(row, template)
    else if (row.listId !== id && this.virtual) row.node.setSize(template.width, template.height)
    row.listId = id
    row.node.name = String(id)
    if (row.node.parent !== this.content) this.content.addChild(row.node)
    // The layout places them as they come.
    if (!this.virtual) row.node.siblingIndex = id
    this.#rows.set(id, row)
    return row
  }

  #make(row: Item, template: Node): void {
    const node = nodeInstantiate.instantiate(template)
    try {
      this.wakeRow(row, node)
    } catch (error) {
      printLogException(error, `[UIList] view: ${this.view.name} list: ${this.node.name}`)
    }
    if (row.adaptiveSize) node.on(NodeEvent.SizeChanged, () => this.#onRowSize(row))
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
    this.onRowFilled(row)
  }

  #onRowSize(row: Item): void {
    const { isVertical, rowLength, customSize } = this.geometry!
    const length = isVertical ? row.node.height : row.node.width
    // A row that waits to be used again says nothing of any element.
    if (!this.virtual || this.#rows.get(row.listId) !== row) return
    if (length === (customSize.get(row.listId) ?? rowLength)) return
    customSize.set(row.listId, length)
    if (this.#isBusy) this.#hasResized = true
    else this.#settle()
  }

  #freeSpare(): void {
    for (const row of this.#spare) this.#pool.free(row)
    this.#spare.length = 0
  }
}
