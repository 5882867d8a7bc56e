import type { Pairs } from "../../../../config/pairs"
import type { Node } from "../../../../engine/Node"
import { CellRow } from "../../../../ui/list/CellRow"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"

/** A slot of a bundle whose contents the player chooses. */
export interface ChoiceSlot {
  /** 0 if nothing is chosen. */
  gtid: number
  count: number
  /** Opens the choice. */
  change(): void
  /** Hides the mark for changing the choice. */
  isFixed?: boolean
}

/** Fills `PackSlots`: first the fixed contents of a bundle, then the slots that the player chooses. */
export class PackCells {
  readonly #row: CellRow
  readonly #items: ItemGrid[] = []
  #fixedCount = 0
  #choices: readonly ChoiceSlot[] = []

  constructor(
    readonly view: BaseView,
    row: Node,
  ) {
    this.#row = need(row, "", CellRow)
  }

  /** `countText` returns the text for the count of fixed contents; by default it is the number. */
  show(goods: Pairs, choices: readonly ChoiceSlot[] = [], countText?: (gtid: number, count: number) => string): void {
    this.#fixedCount = goods.length
    this.#choices = choices
    // By index, so that the row keeps its scroll position when a choice changes.
    const cells = this.#row.show([...goods.map(([gtid]) => gtid), ...choices.keys()])
    for (const [i, cell] of cells.entries()) {
      this.#items[i] ??= new ItemGrid(this.view, cell, () => this.#onTap(i))
      const choice = choices[i - goods.length]
      const [gtid = 0, count = 0] = goods[i] ?? [choice?.gtid, choice?.count]
      need(cell, "choice").active = !!choice && !choice.isFixed
      need(cell, "empty").active = !gtid
      if (gtid) this.#items[i].SetItemId(gtid, count)
      else this.#items[i].SetItemNum(0)
      if (countText && !choice) this.#items[i].SetNumText(countText(gtid, count))
    }
  }

  #onTap(index: number): void {
    const choice = this.#choices[index - this.#fixedCount]
    const item = this.#items[index]!
    if (choice) choice.change()
    else ISN("BagModel").OpenItemTips(item.itemId, item.node)
  }
}
