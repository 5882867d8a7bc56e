import type { Point } from "../../base/V2"
import type { Node } from "../../engine/Node"
import { RedPoint } from "./RedPoint"
import { RedPointType } from "./RedPointType"

/** A node of the tree of red dots. Screens can also use one that isn't part of the tree. */
export class RedPointNode {
  parent: RedPointNode | null = null
  /** Whether the dots must be updated to the current number. */
  updateValue = false
  readonly redPoints: RedPoint[] = []
  #ownCount = 0
  #childCount = 0

  get notifyNum(): number {
    return this.#ownCount + this.#childCount
  }

  /** Sets the node's own count, and adds the difference to all ancestors. */
  set notifyNum(own: number) {
    if (own === this.#ownCount) return
    for (let above = this.parent; above; above = above.parent) {
      above.#childCount += own - this.#ownCount
      above.updateValue = true
    }
    this.#ownCount = own
    this.updateValue = true
  }

  /** Adds a dot to a node, at a position in that node's coordinates. */
  addRedPoint(parentNode: Node, position: Readonly<Point>, type = RedPointType.Dot, scale = 1) {
    const dot = RedPoint.alloc(this, parentNode, position, type, scale)
    this.redPoints.push(dot)
    return dot
  }

  removeRedPoint(dot: RedPoint): void {
    const index = this.redPoints.indexOf(dot)
    if (index < 0) return
    this.redPoints.splice(index, 1)
    dot.free()
  }

  notifyChange(): void {
    this.updateValue = false
    for (const dot of this.redPoints) dot.notifyChange()
  }
}
