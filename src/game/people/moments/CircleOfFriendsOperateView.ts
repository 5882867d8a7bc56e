import type { Node } from "../../../engine/Node"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"

/** Distance between the middle of the panel and the anchor node. */
const DISTANCE = 71.5

/** The pop-up that deletes a post or a comment. */
export class CircleOfFriendsOperateView extends BasePopupView {
  declare openArgs: [anchor: Node, post: number, comment?: number]

  override onInit(): void {
    this.onClick("panel/btnDelete", () => {
      const [, post, comment] = this.openArgs
      if (comment) IS(CircleOfFriendsControl).sendToDeleteDiscuss(comment)
      else IS(CircleOfFriendsControl).sendToDeleteMoment(post)
      this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [anchor] = this.openArgs
    const { x, y } = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    this.need("panel").setPosition(x - anchor.width / 2 - DISTANCE, y)
  }
}
