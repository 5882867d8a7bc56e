import { ListItem } from "../../ui/list/ListItem"
import { ItemGrid } from "../../ui/widgets/ItemGrid"

/** A cell of a list of goods; its node is a `GoodsSlot`. */
export class RewardItem extends ListItem<readonly number[]> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.node)
  }

  override onRender([gtid = 0, count = 0]: readonly number[]): void {
    this.#slot.SetItemId(gtid, count)
  }
}
