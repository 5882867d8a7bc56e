import type { Point } from "../../../base/V2"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { need } from "../../../ui/view/need"

/** Distance between two dots. */
const STEP = 40
const FIRST_DOTS = 20

/** Shows the path of the player's hero: a mark at its end, and dots along it. */
export class SceneLine {
  readonly #mark: Node
  /** The template for dots. */
  readonly #dot: Node
  readonly #free: Node[] = []
  readonly #dots: Node[] = []

  constructor(readonly node: Node) {
    this.#mark = need(node, "t1")
    this.#dot = need(node, "t2")
    this.#dot.active = this.#mark.active = false
    for (let i = 0; i < FIRST_DOTS; i++) this.#free.push(this.#newDot())
  }

  showLine(path: readonly Readonly<Point>[]): void {
    this.closeLine()
    this.#mark.setPosition(path.at(-1)!)
    this.#mark.active = true
    for (const point of dotsOn(path)) {
      const dot = this.#free.pop() ?? this.#newDot()
      dot.setPosition(point)
      dot.active = true
      this.#dots.push(dot)
    }
  }

  closeLine(): void {
    this.#mark.active = false
    for (const dot of this.#dots) dot.active = false
    this.#free.push(...this.#dots.splice(0))
  }

  #newDot(): Node {
    const dot = cloneNode(this.#dot)
    this.node.addChild(dot)
    dot.active = false
    return dot
  }
}

/** Returns points at equal distances, measured from the end of the path. The path's first point is left out. */
function dotsOn(path: readonly Readonly<Point>[]): Point[] {
  const dots: Point[] = []
  let ahead = STEP
  for (let i = path.length - 1; i > 0; i--) {
    const [from, to] = [path[i]!, path[i - 1]!]
    const length = Math.hypot(to.x - from.x, to.y - from.y)
    for (; ahead < length; ahead += STEP)
      dots.push({ x: from.x + ((to.x - from.x) * ahead) / length, y: from.y + ((to.y - from.y) * ahead) / length })
    ahead -= length
  }
  return dots
}
