/*
 * Shows a text in a bubble that points at an anchor node. The height passed to `pointAt` depends
 * on the text's height, so it is computed on opening and again when the text node changes its
 * size.
 */
import { RichText } from "../../../engine/components/RichText"
import { type Node, NodeEvent } from "../../../engine/Node"
import { BubbleView } from "../../../ui/view/BubbleView"

/** A bubble with a text of any length. */
export class CommonPopTipsView extends BubbleView {
  declare openArgs: [text: string, anchor: Node]

  override onInit(): void {
    const { node } = this.need("view/imgBg/txtDesc", RichText)
    // Reads `openArgs` only when it runs, so it uses the anchor of the current opening.
    this.addComponentCallbackListener(node, NodeEvent.SizeChanged, () =>
      this.after(0, () => this.pointAt(this.openArgs[1], node.height + 110)),
    )
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [text, anchor] = this.openArgs
    const desc = this.need("view/imgBg/txtDesc", RichText)
    desc.text = text
    this.pointAt(anchor, desc.node.height + 90)
  }
}
