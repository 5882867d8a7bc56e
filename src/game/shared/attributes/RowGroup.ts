import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"

export interface Group<Row> {
  title: string
  rows: readonly Row[]
}

/** Name of the template's title label. */
const TITLE = "txtTitle"
/** Name of the node whose first child is the template of a row. */
const ROWS = "rows"

/** A list row with a title and rows of its own. It is as high as its rows, so only the outer list scrolls. */
export abstract class RowGroup<Row, View extends BaseView = BaseView> extends ListItem<Group<Row>, View> {
  override adaptiveSize = true
  #template!: Node
  #top = 0
  readonly #nodes: Node[] = []
  protected rows: readonly Row[] = []
  /** The number of rows for which a group always has space. */
  protected readonly minRows: number = 0

  /** Fills a row's node. */
  protected abstract fill(node: Node, row: Row): void
  /** Adds click handlers to a new node, which shows `rows[_index]`. */
  protected wire(_node: Node, _index: number): void {}

  override onInit(): void {
    const rows = this.need(ROWS)
    this.#top = this.node.height - rows.height
    this.#template = rows.children[0]!
    this.#template.removeFromParent()
  }

  override onRender({ title, rows }: Group<Row>): void {
    this.rows = rows
    this.need(TITLE, Label).text = title
    const holder = this.need(ROWS)
    for (let i = this.#nodes.length; i < rows.length; i++) {
      const node = cloneNode(this.#template)
      holder.addChild(node)
      this.#nodes.push(node)
      this.wire(node, i)
    }
    for (const [i, node] of this.#nodes.entries()) {
      const row = rows[i]
      node.active = row !== undefined
      if (row !== undefined) this.fill(node, row)
    }
    const height = Math.max(rows.length, this.minRows) * this.#template.height
    holder.height = height
    this.node.height = this.#top + height
  }

  override cacheDestroy(): void {
    this.#template.destroy()
    super.cacheDestroy()
  }
}
