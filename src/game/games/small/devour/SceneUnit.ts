import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"

/** A fish. Its size is the node's scale. */
export class SceneUnit {
  radius = 0

  constructor(readonly node: Node) {
    this.resetSize()
  }

  resetSize(): void {
    this.radius = ((this.node.scaleY * this.node.height) / 2) * 0.9
  }

  /** Changes the scale. A fish without a radius is hidden. */
  grow(by: number): void {
    const { node } = this
    node.setScale(node.scaleX + by, node.scaleY + by)
    this.resetSize()
    if (this.radius <= 0) node.active = false
  }

  /** Turns to the player, with a fierce or a frightened face. */
  face(player: SceneUnit): void {
    const isBigger = this.radius > player.radius
    this.node.flipX = player.node.x < this.node.x
    need(this.node, "fierce").active = isBigger
    need(this.node, "meek").active = !isBigger
  }
}
