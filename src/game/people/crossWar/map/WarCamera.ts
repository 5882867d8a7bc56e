import { FixMath } from "../../../../base/FixMath"
import type { Point } from "../../../../base/V2"
import { Camera } from "../../../../engine/components/Camera"
import type { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"

/** Half of the height that it sees. */
const SEEN = 800

interface Glide {
  readonly from: Readonly<Point>
  readonly to: Readonly<Point>
  readonly seconds: number
  passed: number
}

/** Looks at a map of the war: it follows somebody, or glides to a point, and never shows what lies beyond the edges. */
export class WarCamera {
  follow: { readonly position: Readonly<Point> } | null = null
  /** Where it looks. */
  oriPos: Readonly<Point> = { x: 0, y: 0 }
  #reach: Readonly<Point> = { x: 0, y: 0 }
  #glide: Glide | null = null

  constructor(readonly node: Node) {}

  /** A map is seen `scale` times smaller. */
  setMapSize(width: number, height: number, scale = 1): void {
    this.node.get(Camera)!.orthoHeight = SEEN
    const across = (SEEN * stage.width) / stage.height
    this.#reach = {
      x: Math.max(0, (width - 2 * across) / scale / 2),
      y: Math.max(0, (height - 2 * SEEN) / scale / 2),
    }
  }

  toTargetPos(point: Readonly<Point>, seconds = 0): void {
    const to = this.getEdge(point)
    this.#glide = seconds ? { from: this.oriPos, to, seconds, passed: 0 } : null
    if (!seconds) this.#look(to)
  }

  onUpdate(dt: number): void {
    if (this.follow) {
      this.#glide = null
      this.#look(this.getEdge(this.follow.position))
    } else if (this.#glide) this.#goOn(this.#glide, dt)
  }

  /** The nearest point that it can look at. */
  getEdge({ x, y }: Readonly<Point>): Point {
    const { x: across, y: up } = this.#reach
    return { x: FixMath.clamp(x, -across, across), y: FixMath.clamp(y, -up, up) }
  }

  #goOn(glide: Glide, dt: number): void {
    const { from, to, seconds } = glide
    glide.passed += dt
    const part = glide.passed / seconds
    const share = part < 1 ? 1 - 2 ** (-10 * part) : 1
    this.#look({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share })
    if (part >= 1) this.#glide = null
  }

  #look(at: Readonly<Point>): void {
    this.oriPos = at
    this.node.setPosition(at)
  }
}
