import { FixMath } from "../../../base/FixMath"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { BasePopupView } from "../../../ui/view/BasePopupView"

/** The offset of `tips` from the anchor. */
const AWAY = { x: 90, y: 80 }
/** Half the bubble's width. */
const HALF = 165
/** How far the body can move over the tail. */
const FARTHEST = -220
const SCREEN = 720

/** Shows a text in a bubble beside the tapped node. */
export class JobSkillTipsView extends BasePopupView {
  declare openArgs: [text: string, anchor: Node]

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [text, anchor] = this.openArgs
    this.need("tips/body/txtDesc", Label).text = text
    const { x, y } = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    this.need("tips").setPosition({ x: x + AWAY.x, y: y + AWAY.y })
    this.need("tips/body").x = shiftOf(x + SCREEN / 2)
  }
}

/** Returns how far the bubble must move to stay on the screen. `x` is the anchor's distance from the edge where lines of text start. */
function shiftOf(x: number): number {
  return FixMath.clamp(SCREEN - x - AWAY.x - HALF, FARTHEST, 0)
}
