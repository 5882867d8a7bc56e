import { ListItem } from "../../../ui/list/ListItem"
import { ItemGrid } from "../../../ui/widgets/ItemGrid"

/** A slot of a list with goods and their count. */
export class GoodsRow extends ListItem<readonly number[]> {
  #grid!: ItemGrid

  override onInit(): void {
    this.#grid = new ItemGrid(this.view, this.need("itemGrid"))
  }

  override onRender([gtid = 0, count]: readonly number[]): void {
    this.#grid.SetItemId(gtid, count)
  }
}
