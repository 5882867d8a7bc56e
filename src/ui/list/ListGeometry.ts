import type { Layout } from "../../engine/components/Layout"
import type { Node } from "../../engine/Node"

/** Where a list begins and which way it goes on. */
enum ListDirection {
  LeftToRight = 1,
  RightToLeft = 2,
  TopToBottom = 3,
  BottomToTop = 4,
}

/** The place of one row in the content: the position of its node and its ends along the list. */
export interface ItemPos {
  id: number
  x: number
  y: number
  left?: number
  right?: number
  top?: number
  bottom?: number
}

/**
 * Where the rows of a list lie. All lengths run along the list, from the edge where it begins: so left to right, top to
 * bottom and their opposites are one calculation. Rows share one length, unless some have their own.
 */
export class ListGeometry {
  readonly direction: ListDirection
  /** Rows side by side. */
  readonly perLine: number
  /** Rows in the list; set before `measure`. */
  count = 0
  /** How much of the list can be seen. */
  windowLength = 0
  lackCenter = false
  lackSlide = false
  cyclic = false
  /** Own lengths by row. */
  readonly customSize = new Map<number, number>()

  contentLength = 0
  /** After so much an endless list begins again. */
  period = 0
  /** How often an endless list holds its rows. */
  copies = 1
  #start = 0
  /** Where each row begins, when some have their own length. */
  #starts: number[] | null = null

  constructor(
    readonly layout: Layout,
    private readonly content: Node,
    private readonly template: Node,
    scrollsDown: boolean,
  ) {
    const { kind, startAxis, horizontalDirection, verticalDirection } = layout
    const isVertical =
      kind === "grid" ? startAxis === "horizontal" : kind === "none" ? scrollsDown : kind === "vertical"
    if (isVertical)
      this.direction = verticalDirection === "topToBottom" ? ListDirection.TopToBottom : ListDirection.BottomToTop
    else this.direction = horizontalDirection === "leftToRight" ? ListDirection.LeftToRight : ListDirection.RightToLeft
    this.perLine = kind === "grid" ? this.#countPerLine() : 1
  }

  get isVertical(): boolean {
    return this.direction >= ListDirection.TopToBottom
  }

  /** It begins at the content's top left corner, from where scroll views count. */
  get beginsAtCorner(): boolean {
    return this.direction === ListDirection.LeftToRight || this.direction === ListDirection.TopToBottom
  }

  get rowLength(): number {
    return this.isVertical ? this.template.height : this.template.width
  }

  get spacing(): number {
    return this.isVertical ? this.layout.spacingY : this.layout.spacingX
  }

  /** The padding before the first row. */
  get startPadding(): number {
    const { paddingLeft, paddingRight, paddingTop, paddingBottom } = this.layout
    return [paddingLeft, paddingRight, paddingTop, paddingBottom][this.direction - 1]!
  }

  get endPadding(): number {
    const { paddingLeft, paddingRight, paddingTop, paddingBottom } = this.layout
    return [paddingRight, paddingLeft, paddingBottom, paddingTop][this.direction - 1]!
  }

  /** Takes in what has changed; whatever is asked afterwards follows from it. */
  measure(): void {
    const { spacing, startPadding, endPadding, windowLength, perLine } = this
    this.#starts = perLine === 1 && this.customSize.size ? this.#sumUp() : null
    const lines = Math.ceil(this.count / perLine)
    const net = this.#starts ? this.#starts[this.count]! - spacing : lines * (this.rowLength + spacing) - spacing
    const whole = startPadding + net + endPadding
    this.period = net + spacing
    this.copies = this.cyclic && net > 0 ? Math.ceil(windowLength / net) + 1 : 1
    const isShort = !this.cyclic && whole < windowLength
    const centers = this.lackCenter && !this.cyclic && perLine === 1
    // A content that reaches as far as the window can be pulled, a shorter one can't.
    const shortLength = this.lackSlide && !centers ? windowLength : windowLength - 0.1
    this.contentLength = Math.max(isShort ? shortLength : whole + this.period * (this.copies - 1), 0)
    this.#start = centers ? (this.contentLength - net) / 2 : startPadding
  }

  /** From where the list begins to where the row does. */
  startOf(id: number): number {
    if (!this.#starts) return this.#start + Math.floor(id / this.perLine) * (this.rowLength + this.spacing)
    // The copies of an endless list are as long as the first. An empty list has no copies: 0 / 0 is NaN.
    const round = Math.floor(id / this.count) || 0
    return this.#start + this.#starts[id - round * this.count]! + round * this.period
  }

  lengthOf(id: number): number {
    return (this.#starts && this.customSize.get(id % this.count)) || this.rowLength
  }

  /** The first row of which something lies behind `from`; past the last if there is none. */
  firstFrom(from: number): number {
    const { perLine, rowLength, spacing } = this
    if (!this.#starts) return Math.max(Math.floor((from - this.#start) / (rowLength + spacing)), 0) * perLine
    let low = 0
    let high = this.count * this.copies
    while (low < high) {
      const middle = (low + high) >> 1
      if (this.startOf(middle) + this.lengthOf(middle) < from) low = middle + 1
      else high = middle
    }
    return low
  }

  /** The row after the last of which something lies before `to`. */
  endBefore(to: number): number {
    const { perLine, rowLength, spacing } = this
    const all = this.count * this.copies
    if (!this.#starts)
      return Math.min(Math.max(Math.ceil((to - this.#start) / (rowLength + spacing)), 0) * perLine, all)
    let end = this.firstFrom(to)
    while (end < all && this.startOf(end) <= to) end++
    return end
  }

  xOf(id: number): number {
    const { layout, content, template, isVertical, perLine } = this
    if (!isVertical) return this.#along(id, template.anchorX)
    if (layout.kind !== "grid") return template.x
    const column = layout.paddingLeft + (id % perLine) * (template.width + layout.spacingX)
    const fromLeft = column + template.anchorX * template.width - content.anchorX * content.width
    if (layout.horizontalDirection === "leftToRight") return fromLeft
    return -(column + (1 - template.anchorX) * template.width - (1 - content.anchorX) * content.width)
  }

  yOf(id: number): number {
    const { layout, content, template, isVertical, perLine } = this
    if (isVertical) return this.#along(id, template.anchorY)
    if (layout.kind !== "grid") return template.y
    const column = layout.paddingTop + (id % perLine) * (template.height + layout.spacingY)
    if (layout.verticalDirection === "bottomToTop")
      return column + template.anchorY * template.height - content.anchorY * content.height
    return -(column + (1 - template.anchorY) * template.height - (1 - content.anchorY) * content.height)
  }

  posOf(id: number): ItemPos {
    const near = this.startOf(id)
    const far = near + this.lengthOf(id)
    const pos = { id, x: this.xOf(id), y: this.yOf(id) }
    switch (this.direction) {
      case ListDirection.LeftToRight:
        return { ...pos, left: near, right: far }
      case ListDirection.RightToLeft:
        return { ...pos, left: -far, right: -near }
      case ListDirection.TopToBottom:
        return { ...pos, top: -near, bottom: -far }
      case ListDirection.BottomToTop:
        return { ...pos, top: far, bottom: near }
    }
  }

  /** The node's coordinate along the list; the content's origin is the edge where the list begins. */
  #along(id: number, anchor: number): number {
    const goesUp = this.direction === ListDirection.LeftToRight || this.direction === ListDirection.BottomToTop
    const length = this.lengthOf(id)
    return goesUp ? this.startOf(id) + anchor * length : -this.startOf(id) - (1 - anchor) * length
  }

  #countPerLine(): number {
    const { layout, content, template } = this
    const [room, cell, gap] = this.isVertical
      ? [content.width - layout.paddingLeft - layout.paddingRight, template.width, layout.spacingX]
      : [content.height - layout.paddingTop - layout.paddingBottom, template.height, layout.spacingY]
    // Cells whose size was rounded must still fit.
    return Math.max(Math.floor((room + gap + 0.1) / (cell + gap)), 1)
  }

  #sumUp(): number[] {
    const { customSize, rowLength, spacing } = this
    const starts = [0]
    for (let id = 0; id < this.count; id++) starts.push(starts[id]! + (customSize.get(id) ?? rowLength) + spacing)
    return starts
  }
}
