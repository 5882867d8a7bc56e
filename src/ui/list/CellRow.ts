import { registerComponent, withValues } from "../../engine/Component"
import { Mask } from "../../engine/components/Mask"
import { ScrollView } from "../../engine/components/ScrollView"
import { Node } from "../../engine/Node"
import { cloneNode } from "../../engine/Prefab"

interface CellRowValues {
  gap: number
  /** Where few cells stand. */
  justify: "start" | "center" | "end"
  /** Cells that are too many never scroll: they shrink, in as many lines as leave them largest. */
  shrinks: boolean
}

/** The scale at which cells scroll rather than shrink further. */
const smallest = 0.75

/**
 * Cells side by side, one for each thing that there is to show. One more than there is room for makes all of them a little
 * smaller. Many scroll, and half a cell at the end tells of the others. Its children in the prefab are cells, all alike.
 */
export class CellRow extends withValues<CellRowValues>({ gap: 16, justify: "center", shrinks: false }) {
  readonly #cells: Node[] = []
  #things: readonly unknown[] = []
  #scroll: ScrollView | null = null

  /** Gives back a cell for each thing. With other things than before it begins at its start. */
  show(things: readonly unknown[]): readonly Node[] {
    const cells = this.#cells
    if (!cells.length) cells.push(...this.node.children)
    const isNew = things.length !== this.#things.length || things.some((thing, i) => thing !== this.#things[i])
    this.#things = things
    while (cells.length < things.length) {
      const cell = cloneNode(cells[0]!)
      cell.name = `item${cells.length}`
      cells[0]!.parent!.addChild(cell)
      cells.push(cell)
    }
    for (const [i, cell] of cells.entries()) cell.active = i < things.length
    if (isNew && things.length) {
      this.#place()
      this.#scroll?.scrollToOffset({ x: 0, y: 0 })
    }
    return cells.slice(0, things.length)
  }

  override onResize(): void {
    if (this.#things.length) this.#place()
  }

  #place(): void {
    const { node, gap, justify, shrinks } = this
    const cells = this.#cells
    const count = this.#things.length
    const { width, height } = cells[0]!
    const lengthOf = (cell: number, cells: number) => cells * (cell + gap) - gap
    const scaleIn = (lines: number) =>
      Math.min(node.width / lengthOf(width, Math.ceil(count / lines)), node.height / lengthOf(height, lines), 1)

    let lines = 1
    let scale = Math.min(node.width / lengthOf(width, count), 1)
    if (shrinks) while (scaleIn(lines + 1) > scale) scale = scaleIn(++lines)
    const isLong = !shrinks && scale < smallest
    if (isLong) {
      const whole = Math.floor((node.width + gap) / (width + gap))
      scale = Math.min(node.width / (lengthOf(width, whole) + gap + width / 2), 1)
    }
    const home = this.#homeFor(isLong)
    const perLine = Math.ceil(count / lines)
    const length = scale * lengthOf(width, perLine)
    if (isLong) home.setSize(length, home.parent!.height)
    const spare = home.width - length
    const left = (justify === "center" ? spare / 2 : justify === "end" ? spare : 0) - home.width * home.anchorX
    const top = (scale * lengthOf(height, lines)) / 2
    for (const [i, cell] of cells.entries()) {
      if (cell.parent !== home) home.addChild(cell)
      cell.setScale(scale, scale)
      cell.setPosition(
        left + scale * ((i % perLine) * (width + gap) + width / 2),
        top - scale * (Math.floor(i / perLine) * (height + gap) + height / 2),
      )
    }
  }

  /** The node below which the cells hang: few need no scroll view. */
  #homeFor(isLong: boolean): Node {
    const { node } = this
    if (this.#scroll) this.#scroll.enabled = isLong
    if (!isLong) return node
    this.#scroll ??= makeScroll(node)
    const content = this.#scroll.content!
    // Only its ends cut: badges and texts may stand out of cells.
    content.parent!.setSize(node.width, node.height * 2)
    content.x = -node.width / 2
    return content
  }
}

function makeScroll(row: Node): ScrollView {
  const view = new Node("view")
  const content = new Node("content")
  view.add(Mask)
  content.setAnchor(0, 0.5)
  view.addChild(content)
  row.addChild(view)
  const scroll = row.add(ScrollView)
  scroll.horizontal = true
  // The wheel belongs to the list around it.
  scroll.vertical = scroll.wheel = false
  return scroll
}

declare module "../../engine/Component" {
  interface ComponentNames {
    CellRow: CellRow
  }
}
registerComponent("CellRow", CellRow)
