import type { Layout } from "../../engine/components/Layout"
import type { Node } from "../../engine/Node"

/** The direction in which rows follow each other. */
enum ListDirection {
  LeftToRight = 1,
  RightToLeft = 2,
  TopToBottom = 3,
  BottomToTop = 4,
}

/** The position of a row's node in the content, and the row's edges along the scroll axis. */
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
 * Calculates the positions of a list's rows. Lengths and offsets are measured along the scroll axis, from the edge
 * where the list starts, so that all four directions share one calculation. Rows have the length of the template unless
 * `customSize` sets another one.
 */
export class ListGeometry {
  readonly direction: ListDirection
  /** Rows per line; above 1 only in grids. */
  readonly perLine: number
  /** Number of data elements. Set it before `measure`. */
  count = 0
  /** Length of the visible window. */
  windowLength = 0
  lackCenter = false
  lackSlide = false
  cyclic = false
  /** Lengths of rows that differ from the template, by row. */
  readonly customSize = new Map<number, number>()

  contentLength = 0
  /** The length after which a cyclic list repeats. */
  period = 0
  /** How often a cyclic list contains its data. */
  copies = 1
  #start = 0
  /** The start of each row; null if all rows have the same length. */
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

  /** Whether the list starts at the top left corner of the content, where the offsets of scroll views start. */
  get startsAtCorner(): boolean {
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

  /** Updates the derived values. Call it after changing a property. */
  measure(): void {
    const { spacing, startPadding, endPadding, windowLength, perLine } = this
    this.#starts = perLine === 1 && this.customSize.size ? this.#sumLengths() : null
    const lines = Math.ceil(this.count / perLine)
    const net = this.#starts ? this.#starts[this.count]! - spacing : lines * (this.rowLength + spacing) - spacing
    const whole = startPadding + net + endPadding
    this.period = net + spacing
    this.copies = this.cyclic && net > 0 ? Math.ceil(windowLength / net) + 1 : 1
    const isShort = !this.cyclic && whole < windowLength
    const centers = this.lackCenter && !this.cyclic && perLine === 1
    // Content that is as long as the window can be dragged, shorter content can't.
    const shortLength = this.lackSlide && !centers ? windowLength : windowLength - 0.1
    this.contentLength = Math.max(isShort ? shortLength : whole + this.period * (this.copies - 1), 0)
    this.#start = centers ? (this.contentLength - net) / 2 : startPadding
  }

  /** Returns the distance from the start of the content to the row. */
  startOf(id: number): number {
    if (!this.#starts) return this.#start + Math.floor(id / this.perLine) * (this.rowLength + this.spacing)
    // In a cyclic list, find the copy that contains the row. An empty list has none: 0 / 0 is NaN.
    const round = Math.floor(id / this.count) || 0
    return this.#start + this.#starts[id - round * this.count]! + round * this.period
  }

  lengthOf(id: number): number {
    return (this.#starts && this.customSize.get(id % this.count)) || this.rowLength
  }

  /** Returns the first row that ends behind the offset `from`; the number of rows if there is none. */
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

  /** Returns the row after the last one that starts before the offset `to`. */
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

  /** Returns the node's coordinate along the scroll axis. The content's origin is the edge where the list starts. */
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
    // Tolerates rounded cell sizes.
    return Math.max(Math.floor((room + gap + 0.1) / (cell + gap)), 1)
  }

  #sumLengths(): number[] {
    const { customSize, rowLength, spacing } = this
    const starts = [0]
    for (let id = 0; id < this.count; id++) starts.push(starts[id]! + (customSize.get(id) ?? rowLength) + spacing)
    return starts
  }
}
