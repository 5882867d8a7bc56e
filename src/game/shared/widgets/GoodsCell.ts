import { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"
import { ItemGrid } from "./ItemGrid"

/** A list row that shows goods and their count. Its template is a `GoodsSlot`. */
export class GoodsCell<View extends BaseView = BaseView> extends ListItem<readonly number[], View> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.node)
  }

  override onRender([gtid = 0, count]: readonly number[]): void {
    this.#slot.SetItemId(gtid, count)
  }
}
