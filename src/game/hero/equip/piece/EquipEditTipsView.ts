import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { BubbleView } from "../../../../ui/view/BubbleView"
import { placeBubble } from "../../../../ui/view/placeBubble"

/** A bubble that explains an attribute of a piece. It is nearly as wide as the sheet with the piece. */
export class EquipEditTipsView extends BubbleView {
  declare openArgs: [name: string, description: string, anchor: Node]

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [name, description, anchor] = this.openArgs
    this.need("view/imgBg/txtName", Label).text = name
    this.need("view/imgBg/txtDesc", Label).text = description
    this.pointAt(anchor, undefined, placeInSheet)
  }
}

/** Centres the bubble above or below the attribute, because the sheet is in the middle of the screen. */
const placeInSheet: typeof placeBubble = (at, anchor, bubble) => ({
  ...placeBubble(at, anchor, bubble),
  x: 0,
  turnY: false,
})
