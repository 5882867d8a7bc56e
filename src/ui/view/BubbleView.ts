import { FixMath } from "../../base/FixMath"
import type { Node } from "../../engine/Node"
import { BasePopupView } from "./BasePopupView"
import { placeBubble } from "./placeBubble"

/** The leftmost x of a bubble's left edge, 12 units inside the screen. */
const LEFT_EDGE = -348

/** A speech bubble that points at a node: from above in the lower half of the screen, otherwise from below. */
export abstract class BubbleView extends BasePopupView {
  /**
   * Moves the bubble to a node. `height` sets the bubble's height, for texts of different length. `place` computes the
   * position.
   */
  protected pointAt(anchor: Node, height?: number, place = placeBubble): void {
    const bubble = this.need("view/imgBg")
    if (height !== undefined) bubble.height = height
    const target = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    const { x, y, turnX, turnY } = place(target, anchor, bubble)
    this.need("view").setPosition(x, y)
    bubble.x = Math.max(0, LEFT_EDGE + bubble.width / 2 - x)
    const arrow = this.need("view/imgBg/imgArr")
    arrow.setSize(bubble.width, bubble.height)
    arrow.flipX = turnY
    arrow.flipY = turnX
    // The tail points at the anchor even if the edge of the screen has moved the bubble.
    const away = target.x - x - bubble.x
    const most = bubble.width / 2 - 40
    const tail = this.need("view/imgBg/imgArr/tail")
    tail.x = FixMath.clamp(away, -most, most) * (turnY ? -1 : 1)
    // Sheets have a lip at the lower edge only.
    this.need("view/imgBg/imgArr/tail/lip").active = !turnX
  }
}
