/*
 * Fills a bubble with the name and description from the open arguments, then points it at the node
 * passed as the third one.
 */
import { Label } from "../../../engine/Label"
import type { Node } from "../../../engine/Node"
import { BubbleView } from "../../../ui/view/BubbleView"

/** Explains an attribute beside its name. */
export class EquipEditTipsView extends BubbleView {
  override onAfterOpen(): void {
    super.onAfterOpen()
    const [name, description, anchor] = this.openArgs as [string, string, Node]
    this.need("view/imgBg/txtName", Label).text = name
    this.need("view/imgBg/txtDesc", Label).text = description
    this.pointAt(anchor)
  }
}
