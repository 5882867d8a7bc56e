import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { BubbleView } from "../../../../ui/view/BubbleView"

/** A bubble that explains an attribute. */
export class EquipEditTipsView extends BubbleView {
  declare openArgs: [name: string, description: string, anchor: Node]

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [name, description, anchor] = this.openArgs
    this.need("view/imgBg/txtName", Label).text = name
    this.need("view/imgBg/txtDesc", Label).text = description
    this.pointAt(anchor)
  }
}
