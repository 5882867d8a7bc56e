import { printLogErr } from "../../base/log"
import { registerComponent, withValues } from "../Component"
import type { Node } from "../Node"

export interface LayoutValues {
  kind: "none" | "horizontal" | "vertical" | "grid"
  /** A grid fills lines along this axis first. */
  startAxis: "horizontal" | "vertical"
  paddingTop: number
  paddingRight: number
  paddingBottom: number
  paddingLeft: number
  spacingX: number
  spacingY: number
  horizontalDirection: "leftToRight" | "rightToLeft"
  verticalDirection: "topToBottom" | "bottomToTop"
  /**
   * container: the node's box gets as long as its children need. hug: and as wide. children: each gets the cell's size.
   */
  resizeMode: "none" | "container" | "hug" | "children"
  /** Without a size of its own a grid's cell is as big as the first child. */
  cellWidth: number
  cellHeight: number
  /** Where the children stand in a longer box; for a grid, each line. */
  justify: "start" | "center" | "end" | "between"
  /** Across a row or column; "keep" leaves that coordinate alone. */
  align: "keep" | "start" | "center" | "end" | "stretch"
}

/** Places the active children of its node, before the next picture or at once with `updateLayout`. */
export class Layout extends withValues<LayoutValues>({
  kind: "none",
  startAxis: "horizontal",
  paddingTop: 0,
  paddingRight: 0,
  paddingBottom: 0,
  paddingLeft: 0,
  spacingX: 0,
  spacingY: 0,
  horizontalDirection: "leftToRight",
  verticalDirection: "topToBottom",
  resizeMode: "none",
  cellWidth: 0,
  cellHeight: 0,
  justify: "start",
  align: "keep",
}) {
  /** Something changed since the children were placed. */
  dirty = false
  #placing = false

  /** Places the children now. */
  updateLayout(): void {
    this.dirty = false
    if (this.kind === "none") return
    this.#placing = true
    const children = this.node.children.filter(takesPart)
    if (this.kind === "grid") this.#placeGrid(children)
    else this.#placeLine(children, this.kind === "horizontal")
    this.#placing = false
  }

  override changed(): void {
    super.changed()
    this.#mark()
  }

  override onEnable(): void {
    if (this.dirty) waiting.push(this)
  }

  override onResize(): void {
    this.#mark()
  }

  override onChildren(): void {
    this.#mark()
  }

  #mark(): void {
    if (this.dirty || this.#placing) return
    this.dirty = true
    if (this.running) waiting.push(this)
  }

  #placeLine(children: Node[], isRow: boolean): void {
    const { node, resizeMode, align } = this
    const spacing = isRow ? this.spacingX : this.spacingY
    const hugs = resizeMode === "container" || resizeMode === "hug"
    if (resizeMode === "children") for (const child of children) child.setSize(this.cellWidth, this.cellHeight)
    if (resizeMode === "hug") {
      const widest = children.reduce((most, child) => Math.max(most, lengthOf(child, !isRow)), 0)
      setLength(node, !isRow, widest + this.#padding(!isRow))
    }
    const across = lengthOf(node, !isRow) - this.#padding(!isRow)
    if (align === "stretch") for (const child of children) setLength(child, !isRow, across)

    const gaps = spacing * Math.max(children.length - 1, 0)
    let shares = 0
    let taken = gaps
    for (const child of children) {
      const grow = hugs ? 0 : growOf(child)
      if (grow) shares += grow
      else taken += lengthOf(child, isRow)
    }
    if (hugs) setLength(node, isRow, taken + this.#padding(isRow))
    let free = lengthOf(node, isRow) - this.#padding(isRow) - taken
    if (shares) {
      const share = Math.max(free, 0) / shares
      for (const child of children) if (growOf(child)) setLength(child, isRow, share * growOf(child))
      free = 0
    }

    let at = this.#startPadding(isRow)
    if (this.justify === "center") at += free / 2
    else if (this.justify === "end") at += free
    const between = this.justify === "between" && children.length > 1 ? free / (children.length - 1) : 0
    for (const child of children) {
      this.#place(child, isRow, at)
      at += lengthOf(child, isRow) + spacing + between
      if (align === "keep") continue
      const left = across - lengthOf(child, !isRow)
      const shift = align === "center" ? left / 2 : align === "end" ? left : 0
      this.#place(child, !isRow, this.#startPadding(!isRow) + shift)
    }
  }

  /** Lines run along the start axis; the next line follows in the other direction. */
  #placeGrid(children: Node[]): void {
    const { node } = this
    const isRow = this.startAxis === "horizontal"
    const cellWidth = this.cellWidth || (children[0]?.width ?? 0)
    const cellHeight = this.cellHeight || (children[0]?.height ?? 0)
    const cell = isRow ? cellWidth : cellHeight
    const line = isRow ? cellHeight : cellWidth
    const gap = isRow ? this.spacingX : this.spacingY
    const lineGap = isRow ? this.spacingY : this.spacingX
    if (this.resizeMode === "children") for (const child of children) child.setSize(cellWidth, cellHeight)
    const room = lengthOf(node, isRow) - this.#padding(isRow)
    const perLine = Math.max(Math.floor((room + gap + 0.001) / (cell + gap || 1)), 1)
    const lines = Math.ceil(children.length / perLine)
    if (this.resizeMode === "container" || this.resizeMode === "hug")
      setLength(node, !isRow, this.#padding(!isRow) + Math.max(lines * (line + lineGap) - lineGap, 0))

    const free = room - perLine * (cell + gap) + gap
    const shift = this.justify === "center" ? free / 2 : this.justify === "end" ? free : 0
    const between = this.justify === "between" && perLine > 1 ? free / (perLine - 1) : 0
    for (const [i, child] of children.entries()) {
      this.#place(child, isRow, this.#startPadding(isRow) + shift + (i % perLine) * (cell + gap + between))
      this.#place(child, !isRow, this.#startPadding(!isRow) + Math.floor(i / perLine) * (line + lineGap))
    }
  }

  /** Puts the child's near edge so far from the edge where this axis begins. */
  #place(child: Node, isRow: boolean, distance: number): void {
    const { node } = this
    if (isRow) {
      const fromLeft = this.horizontalDirection === "leftToRight" ? distance : node.width - distance - child.width
      child.x = fromLeft - node.width * node.anchorX + child.width * child.anchorX
    } else {
      const fromBottom = this.verticalDirection === "bottomToTop" ? distance : node.height - distance - child.height
      child.y = fromBottom - node.height * node.anchorY + child.height * child.anchorY
    }
  }

  #startPadding(isRow: boolean): number {
    if (isRow) return this.horizontalDirection === "leftToRight" ? this.paddingLeft : this.paddingRight
    return this.verticalDirection === "topToBottom" ? this.paddingTop : this.paddingBottom
  }

  #padding(isRow: boolean): number {
    return isRow ? this.paddingLeft + this.paddingRight : this.paddingTop + this.paddingBottom
  }
}

interface LayoutItemValues {
  /** Its share of the room that is left in the row or column. */
  grow: number
  /** Stands where its own position says. */
  free: boolean
}

/** What a child asks of its parent's layout. */
export class LayoutItem extends withValues<LayoutItemValues>({ grow: 0, free: false }) {
  override changed(): void {
    super.changed()
    this.node?.parent?.tellChildren()
  }
}

function takesPart(child: Node): boolean {
  return child.active && !child.get(LayoutItem)?.free
}

function growOf(child: Node): number {
  return child.get(LayoutItem)?.grow ?? 0
}

function lengthOf(node: Node, isRow: boolean): number {
  return isRow ? node.width : node.height
}

function setLength(node: Node, isRow: boolean, length: number): void {
  if (isRow) node.width = length
  else node.height = length
}

const waiting: Layout[] = []
// Each round settles one more level of boxes that depend on each other.
const mostRounds = 32

/** Places the children of every layout in the scene that changed, inner ones first. */
export function updateLayouts(): void {
  for (let round = 0; waiting.length; round++) {
    if (round === mostRounds) {
      printLogErr(`the layout of ${waiting[0]!.node.name} never settles`)
      waiting.length = 0
      return
    }
    const layouts = waiting.splice(0)
    if (layouts.length > 1) layouts.sort((a, b) => depthOf(b.node) - depthOf(a.node))
    for (const layout of layouts) if (layout.dirty && layout.running) layout.updateLayout()
  }
}

/** Places everything at and below a node now, in the scene or not, so that all sizes are right. */
export function layOut(node: Node): void {
  for (let round = 0; round < mostRounds && layOutOnce(node); round++);
}

function layOutOnce(node: Node): boolean {
  let changed = false
  for (const child of node.children) if (layOutOnce(child)) changed = true
  const layout = node.get(Layout)
  if (!layout?.dirty || !layout.enabled) return changed
  layout.updateLayout()
  return true
}

function depthOf(node: Node): number {
  let depth = 0
  for (let above = node.parent; above; above = above.parent) depth++
  return depth
}

declare module "../Component" {
  interface ComponentNames {
    Layout: Layout
    LayoutItem: LayoutItem
  }
}
registerComponent("Layout", Layout)
registerComponent("LayoutItem", LayoutItem)
