import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../widgets/ItemGrid"

/** A place in a bundle for something that the player chooses. */
export interface ChoiceSlot {
  /** 0: nothing yet. */
  gtid: number
  count: number
  change(): void
}

/** Fills the `PackSlots` of a row: what is in it, then what of it is chosen. */
export class PackCells {
  readonly #cells: { item: ItemGrid; choice: Node; empty: Node }[]
  #goods = 0
  #choices: readonly ChoiceSlot[] = []

  constructor(view: BaseView, row: Node) {
    this.#cells = row.children.map((cell, i) => {
      const item = new ItemGrid(view, cell, () => this.#onTap(i))
      return { item, choice: need(cell, "choice"), empty: need(cell, "empty") }
    })
  }

  show(goods: readonly (readonly number[])[], choices: readonly ChoiceSlot[] = []): void {
    this.#goods = goods.length
    this.#choices = choices
    for (const [i, { item, choice, empty }] of this.#cells.entries()) {
      const chosen = choices[i - goods.length]
      const [gtid = 0, count = 0] = goods[i] ?? (chosen ? [chosen.gtid, chosen.count] : [])
      item.node.active = !!gtid || !!chosen
      choice.active = !!chosen
      empty.active = !gtid
      if (gtid) item.SetItemId(gtid, count)
    }
  }

  #onTap(place: number): void {
    const choice = this.#choices[place - this.#goods]
    const { item } = this.#cells[place]!
    if (choice) choice.change()
    else ISN("BagModel").OpenItemTips(item.itemId, item.node)
  }
}
