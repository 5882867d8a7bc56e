/*
 * Fills the bubble with one item's slot, name and description, then points it at the node passed
 * in as the anchor.
 */
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import type { Node } from "../../../engine/Node"
import { BubbleView } from "../../../ui/view/BubbleView"
import { ItemGrid } from "../widgets/ItemGrid"

/** A bubble that explains an item and points at its slot. */
export class ItemTipsView extends BubbleView {
  declare openArgs: [gtid: number, anchor: Node]
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this, this.need("view/imgBg/item"), () => {})
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [gtid, anchor] = this.openArgs
    const goods = configGoods.getDataByKey(gtid)!
    this.#slot.SetItemId(gtid)
    this.need("view/imgBg/txtName", Label).text = goods.name
    const desc = this.need("view/imgBg/txtDesc", RichText)
    desc.text = goods.desc
    // Must follow the text, since the height passed on depends on it: a description 60 high gives
    // 170.
    this.pointAt(anchor, desc.node.height + 110)
  }
}
