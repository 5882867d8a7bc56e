import type { Pairs } from "../../../config/pairs"
import type { Node } from "../../../engine/Node"
import { CellRow } from "../../../ui/list/CellRow"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "./ItemGrid"

/** Shows any number of goods on a `RewardRow`. */
export class ItemSlots {
  readonly #row: CellRow
  readonly #slots: ItemGrid[] = []

  constructor(
    readonly view: BaseView,
    row: Node,
    /** Replaces the item tips that a tap on a slot opens. */
    private readonly onTap?: (slot: ItemGrid) => void,
  ) {
    this.#row = need(row, "", CellRow)
  }

  /**
   * Shows pairs of goods id and count, without unknown goods. Returns the visible slots. `countText` returns the text for
   * a count; by default it is the number.
   */
  show(goods: Pairs, countText?: (gtid: number, count: number) => string): readonly ItemGrid[] {
    const known = goods.filter(([gtid = 0]) => configGoods.getDataByKey(gtid))
    return this.#row.show(known.map(([gtid]) => gtid)).map((cell, i) => {
      const [gtid = 0, count = 0] = known[i]!
      const { onTap } = this
      this.#slots[i] ??= new ItemGrid(this.view, cell, onTap && (() => onTap(this.#slots[i]!)))
      this.#slots[i].SetItemId(gtid, count)
      if (countText) this.#slots[i].SetNumText(countText(gtid, count))
      return this.#slots[i]
    })
  }
}
