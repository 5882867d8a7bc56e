import type { Node } from "../../../../engine/Node"
import { CellRow } from "../../../../ui/list/CellRow"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"

/** A place in a bundle for something that the player chooses. */
export interface ChoiceSlot {
  /** 0: nothing yet. */
  gtid: number
  count: number
  change(): void
}

/** Fills the `PackSlots` of a row: what is in it, then what of it is chosen. */
export class PackCells {
  readonly #row: CellRow
  readonly #items: ItemGrid[] = []
  #goods = 0
  #choices: readonly ChoiceSlot[] = []

  constructor(
    readonly view: BaseView,
    row: Node,
  ) {
    this.#row = need(row, "", CellRow)
  }

  show(goods: readonly (readonly number[])[], choices: readonly ChoiceSlot[] = []): void {
    this.#goods = goods.length
    this.#choices = choices
    // A choice doesn't make it another bundle.
    const cells = this.#row.show([...goods.map(([gtid]) => gtid), ...choices.keys()])
    for (const [i, cell] of cells.entries()) {
      this.#items[i] ??= new ItemGrid(this.view, cell, () => this.#onTap(i))
      const choice = choices[i - goods.length]
      const [gtid = 0, count = 0] = goods[i] ?? [choice?.gtid, choice?.count]
      need(cell, "choice").active = !!choice
      need(cell, "empty").active = !gtid
      if (gtid) this.#items[i].SetItemId(gtid, count)
      else this.#items[i].SetItemNum(0)
    }
  }

  #onTap(place: number): void {
    const choice = this.#choices[place - this.#goods]
    const item = this.#items[place]!
    if (choice) choice.change()
    else ISN("BagModel").OpenItemTips(item.itemId, item.node)
  }
}
