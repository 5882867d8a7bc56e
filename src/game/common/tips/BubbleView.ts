import type { Node } from "../../../engine/Node"
import { BasePopupView } from "../../../ui/view/BasePopupView"

const EDGE = 360

/** A bubble with a tail at what was tapped: above it in the lower half of the screen, else below. */
export abstract class BubbleView extends BasePopupView {
  /** `height` for a bubble that follows its text. */
  protected pointAt(anchor: Node, height?: number): void {
    const bubble = this.need("view/imgBg")
    if (height !== undefined) bubble.height = height
    const { x, y, turnX, turnY } = placeBubble(this.node.toLocal(anchor.toWorld({ x: 0, y: 0 })), anchor, bubble)
    this.need("view").setPosition(x, y)
    const arrow = this.need("view/imgBg/imgArr")
    arrow.setSize(bubble.width, bubble.height)
    arrow.flipX = turnY
    arrow.flipY = turnX
    // The tail meets the anchor wherever the screen's edge has pushed the bubble.
    const away = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 })).x - x
    const most = bubble.width / 2 - 40
    const tail = this.need("view/imgBg/imgArr/tail")
    tail.x = Math.max(-most, Math.min(most, away)) * (turnY ? -1 : 1)
  }
}

interface Size {
  width: number
  height: number
}

/** Where a bubble's middle goes, and about which axes its tail turns. */
export function placeBubble(at: Readonly<{ x: number; y: number }>, anchor: Readonly<Size>, bubble: Readonly<Size>) {
  const right = at.x + bubble.width / 2 - EDGE
  const left = at.x - bubble.width / 2 + EDGE
  const isPastLeft = at.x < 0 && left < 0
  const shift = isPastLeft ? left - 12 : at.x >= 0 && right > 0 ? right - 12 : 0
  const isAbove = at.y < 0
  const away = (anchor.height + bubble.height) / 2
  return {
    x: at.x - shift - 24,
    y: isAbove ? at.y + away - 12 : at.y - away - 24,
    turnX: !isAbove,
    turnY: isPastLeft,
  }
}
