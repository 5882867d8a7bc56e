import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { BasePopupView } from "../../../ui/view/BasePopupView"

/** From the anchor to the bubble's middle, half the bubble, and how far it can move over its tail. */
const AWAY = { x: 90, y: 80 }
const HALF = 165
const FARTHEST = -220
const SCREEN = 720

/** A few words in a bubble beside what was tapped. */
export class JobSkillTipsView extends BasePopupView {
  declare openArgs: [text: string, anchor: Node]

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [text, anchor] = this.openArgs
    this.need("tips/body/txtDesc", Label).text = text
    const { x, y } = anchor.toWorld({ x: 0, y: 0 })
    this.need("tips").setPosition(this.node.toLocal({ x: x + AWAY.x, y: y + AWAY.y }))
    this.need("tips/body").x = shiftOf(x + SCREEN / 2)
  }
}

/** Keeps a bubble of an anchor at `x`, counted from the screen's left edge, on the screen. */
function shiftOf(x: number): number {
  return Math.min(0, Math.max(SCREEN - x - AWAY.x - HALF, FARTHEST))
}
