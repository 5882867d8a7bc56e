import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { BubbleView } from "../../../ui/view/BubbleView"

/** A bubble with a title and a short text. */
export class DesTipsView extends BubbleView {
  declare openArgs: [title: string, text: string, anchor: Node]

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [title, text, anchor] = this.openArgs
    this.need("view/imgBg/txtName", Label).text = title
    this.need("view/imgBg/txtDesc", Label).text = text
    this.pointAt(anchor)
  }
}
