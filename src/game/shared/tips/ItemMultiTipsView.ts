/*
 * Takes a group id from the first effect value of the given goods and lists the item of each
 * output row in that group.
 */
import { Label } from "../../../engine/components/Label"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { GoodsCell } from "../widgets/GoodsCell"

/** Lists the goods of an item group. */
export class ItemMultiTipsView extends BaseView {
  declare openArgs: [gtid: number]
  #list!: UIList<GoodsCell>

  override onInit(): void {
    this.#list = this.addList("scroll", GoodsCell)
    this.#list.lackCenter = true
    this.closesOn("btn")
  }

  override onAfterOpen(): void {
    const [gtid] = this.openArgs
    const goods = configGoods.getDataByKey(gtid)!
    this.need("imgTitle/txtTitle", Label).text = goods.name
    // A first effect value of 12 lists the rows of group 12; no result empties the list.
    this.#list.datas = (configOutput.getDataByList("groupid", Number(goods.effect[0])) ?? []).map(({ item }) => item)
  }
}
