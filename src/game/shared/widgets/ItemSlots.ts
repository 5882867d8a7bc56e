import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "./ItemGrid"

/** A row of places for goods, `item0` and on. Those that have nothing to show hide. */
export class ItemSlots {
  readonly slots: readonly ItemGrid[]

  constructor(view: BaseView, row: Node, count: number) {
    this.slots = Array.from({ length: count }, (_, i) => new ItemGrid(view, need(row, `item${i}`)))
  }

  /** Pairs of goods and how many; goods that the tables don't know are left out. */
  show(goods: readonly (readonly number[])[]): void {
    const known = goods.filter(([gtid = 0]) => configGoods.getDataByKey(gtid))
    for (const [i, slot] of this.slots.entries()) {
      const [gtid = 0, count = 0] = known[i] ?? []
      slot.node.active = gtid > 0
      if (gtid) slot.SetItemId(gtid, count)
    }
  }
}
