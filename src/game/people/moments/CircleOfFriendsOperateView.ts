import type { Node } from "../../../engine/Node"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"

const BESIDE = 71.5

/** Beside a post or a comment: takes it away. */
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
    this.need("panel").setPosition(x - anchor.width / 2 - BESIDE, y)
  }
}
