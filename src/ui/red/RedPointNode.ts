import type { Point } from "../../base/V2"
import type { Node } from "../../engine/Node"
import { RedPoint } from "./RedPoint"
import { RedPointType } from "./RedPointType"

/** A number that red dots show: its own and what has come from below. A screen may also have one for itself. */
export class RedPointNode {
  parent: RedPointNode | null = null
  /** The dots don't show the number yet. */
  updateValue = false
  readonly redPoints: RedPoint[] = []
  #own = 0
  #fromBelow = 0

  get notifyNum(): number {
    return this.#own + this.#fromBelow
  }

  /** Sets its own number; all above it count the difference. */
  set notifyNum(own: number) {
    if (own === this.#own) return
    for (let above = this.parent; above; above = above.parent) {
      above.#fromBelow += own - this.#own
      above.updateValue = true
    }
    this.#own = own
    this.updateValue = true
  }

  /** A new dot at a point of the parent's space. */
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
