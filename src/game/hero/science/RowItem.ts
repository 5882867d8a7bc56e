/*
 * Builds one row of the research tree and keeps its sciences up to date. The constructor uses the
 * prefab's `item` node for the first science and clones for the others, and places each with its
 * lines to the next row. `update` then redraws levels, selection and lines.
 */
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ScienceItem } from "./ScienceItem"
import type { ScienceEntry } from "./treeLayout"
import { slotOf } from "./treeLines"

/** A row of the research tree. */
export class RowItem {
  readonly items: ScienceItem[]

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    readonly entries: readonly ScienceEntry[],
    next: readonly ScienceEntry[],
  ) {
    const template = need(node, "item")
    this.items = entries.map((entry, i) => {
      const copy = i ? cloneNode(template) : template
      if (i) node.addChild(copy)
      copy.name = String(entry.id)
      const item = new ScienceItem(view, copy)
      item.place(entry, slotOf(entry.id, entries), entries, next)
      return item
    })
  }

  update(selected: number): void {
    for (const [i, item] of this.items.entries()) {
      item.update(item.scienceId === selected)
      // `items` was mapped from `entries`, so the same index means the same science in both.
      item.updateLines(this.entries[i]!.childId)
    }
  }
}
