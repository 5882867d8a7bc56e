import { printLogErr } from "../../base/log"
import { registerComponent, withValues } from "../Component"
import type { Node } from "../Node"

export interface LayoutValues {
  kind: "none" | "horizontal" | "vertical" | "grid"
  /** The direction of a grid's lines. */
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
   * container: the node's length fits the children. hug: its length and width do. children: each child gets the cell
   * size.
   */
  resizeMode: "none" | "container" | "hug" | "children"
  /** Size of a grid's cells. 0: that of the first child. */
  cellWidth: number
  cellHeight: number
  /** Distributes the free space along the line; in a grid, along each line. */
  justify: "start" | "center" | "end" | "between"
  /** Aligns the children across the line. "keep" doesn't change that coordinate. */
  align: "keep" | "start" | "center" | "end" | "stretch"
}

/** Arranges the active children of its node before the next frame is drawn. `updateLayout` does it immediately. */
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
  /** Whether the children must be arranged again. */
  dirty = false
  #placing = false

  /** Arranges the children immediately. */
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

  /** Lines run along the start axis and follow each other along the other axis. */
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

  /** Places a child at a distance from the edge where the axis begins. */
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
  /** Share of the free space in a row or column. 0: the child keeps its size. */
  grow: number
  /** Excludes the child from the layout. */
  free: boolean
}

/** Options of a child for the layout of its parent. */
export class LayoutItem extends withValues<LayoutItemValues>({ grow: 0, free: false }) {
  override changed(): void {
    super.changed()
    this.node?.parent?.notifyChildrenChanged()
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
// Each round settles one more level of layouts that depend on each other.
const maxRounds = 32

/** Updates all changed layouts in the scene, innermost first. */
export function updateLayouts(): void {
  for (let round = 0; waiting.length; round++) {
    if (round === maxRounds) {
      printLogErr(`the layout of ${waiting[0]!.node.name} doesn't settle`)
      waiting.length = 0
      return
    }
    const layouts = waiting.splice(0)
    if (layouts.length > 1) layouts.sort((a, b) => depthOf(b.node) - depthOf(a.node))
    for (const layout of layouts) if (layout.dirty && layout.running) layout.updateLayout()
  }
}

/** Updates all changed layouts of a subtree immediately, even outside the scene. */
export function layOut(node: Node): void {
  for (let round = 0; round < maxRounds && layOutOnce(node); round++);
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
