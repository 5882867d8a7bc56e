import { RichText } from "../../../engine/components/RichText"
import type { Node } from "../../../engine/Node"
import { BubbleView } from "../../../ui/view/BubbleView"

/** A bubble with a text of any length. */
export class CommonPopTipsView extends BubbleView {
  declare openArgs: [text: string, anchor: Node]

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [text, anchor] = this.openArgs
    const desc = this.need("view/imgBg/txtDesc", RichText)
    desc.text = text
    this.pointAt(anchor, desc.node.height + 90)
  }
}
