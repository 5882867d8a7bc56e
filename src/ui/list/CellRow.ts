import { registerComponent, withValues } from "../../engine/Component"
import { Mask } from "../../engine/components/Mask"
import { ScrollView } from "../../engine/components/ScrollView"
import { Node } from "../../engine/Node"
import { cloneNode } from "../../engine/Prefab"

interface CellRowValues {
  gap: number
  /** Alignment of cells that don't fill the row. */
  justify: "start" | "center" | "end"
  /** Makes cells that don't fit shrink instead of scroll. They use the number of lines that leaves them largest. */
  shrinks: boolean
}

/** The smallest scale. Cells that would have to be smaller scroll instead. */
const MIN_SCALE = 0.75

/**
 * A row of equal cells, one per entry. If the cells don't fit, they become slightly smaller. If that isn't enough, they
 * scroll, and the last visible cell is cut in half to show that there are more. The children in the prefab are the
 * first cells.
 */
export class CellRow extends withValues<CellRowValues>({ gap: 16, justify: "center", shrinks: false }) {
  readonly #cells: Node[] = []
  #entries: readonly unknown[] = []
  #scroll: ScrollView | null = null

  /** Returns a cell for each entry. If the entries have changed, scrolls to the start. */
  show(entries: readonly unknown[]): readonly Node[] {
    const cells = this.#cells
    if (!cells.length) cells.push(...this.node.children)
    const isNew = entries.length !== this.#entries.length || entries.some((entry, i) => entry !== this.#entries[i])
    this.#entries = entries
    while (cells.length < entries.length) {
      const cell = cloneNode(cells[0]!)
      cell.name = `item${cells.length}`
      cells[0]!.parent!.addChild(cell)
      cells.push(cell)
    }
    for (const [i, cell] of cells.entries()) cell.active = i < entries.length
    if (isNew && entries.length) {
      this.#place()
      this.#scroll?.scrollToOffset({ x: 0, y: 0 })
    }
    return cells.slice(0, entries.length)
  }

  override onResize(): void {
    if (this.#entries.length) this.#place()
  }

  #place(): void {
    const { node, gap, justify, shrinks } = this
    const cells = this.#cells
    const count = this.#entries.length
    const { width, height } = cells[0]!
    const lengthOf = (cell: number, amount: number) => amount * (cell + gap) - gap
    const scaleIn = (lines: number) =>
      Math.min(node.width / lengthOf(width, Math.ceil(count / lines)), node.height / lengthOf(height, lines), 1)

    let lines = 1
    let scale = Math.min(node.width / lengthOf(width, count), 1)
    if (shrinks) while (scaleIn(lines + 1) > scale) scale = scaleIn(++lines)
    const isLong = !shrinks && scale < MIN_SCALE
    if (isLong) {
      const whole = Math.floor((node.width + gap) / (width + gap))
      scale = Math.min(node.width / (lengthOf(width, whole) + gap + width / 2), 1)
    }
    const parent = this.#parentFor(isLong)
    const perLine = Math.ceil(count / lines)
    const length = scale * lengthOf(width, perLine)
    if (isLong) parent.setSize(length, parent.parent!.height)
    const spare = parent.width - length
    const left = (justify === "center" ? spare / 2 : justify === "end" ? spare : 0) - parent.width * parent.anchorX
    const top = (scale * lengthOf(height, lines)) / 2
    for (const [i, cell] of cells.entries()) {
      if (cell.parent !== parent) parent.addChild(cell)
      cell.setScale(scale, scale)
      cell.setPosition(
        left + scale * ((i % perLine) * (width + gap) + width / 2),
        top - scale * (Math.floor(i / perLine) * (height + gap) + height / 2),
      )
    }
  }

  /** Returns the parent of the cells: the content of a scroll view if they scroll, otherwise the row itself. */
  #parentFor(isLong: boolean): Node {
    const { node } = this
    if (this.#scroll) this.#scroll.enabled = isLong
    if (!isLong) return node
    this.#scroll ??= makeScroll(node)
    const content = this.#scroll.content!
    // Only the ends are clipped, because badges and texts can be taller than the cells.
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
  // The mouse wheel scrolls the list that contains the row.
  scroll.vertical = scroll.wheel = false
  return scroll
}

declare module "../../engine/Component" {
  interface ComponentNames {
    CellRow: CellRow
  }
}
registerComponent("CellRow", CellRow)
