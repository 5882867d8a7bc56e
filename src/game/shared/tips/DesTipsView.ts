/*
 * Shows a title and a text in a bubble, and points it at the anchor node from the opening
 * arguments.
 */
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import type { Node } from "../../../engine/Node"
import { BubbleView } from "../../../ui/view/BubbleView"

/** A bubble with a title and a short text. */
export class DesTipsView extends BubbleView {
  declare openArgs: [title: string, text: string, anchor: Node]

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [title, text, anchor] = this.openArgs
    this.need("view/imgBg/txtName", Label).text = title
    const desc = this.need("view/imgBg/txtDesc", RichText)
    desc.text = text
    // Has to follow the change of text, because the height comes from the text node. A text 60
    // high gives 140.
    this.pointAt(anchor, desc.node.height + 80)
  }
}
