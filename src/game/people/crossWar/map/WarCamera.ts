import { FixMath } from "../../../../base/FixMath"
import type { Point } from "../../../../base/V2"
import { Camera } from "../../../../engine/components/Camera"
import type { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"

/** Half the visible height, in map units. */
const SEEN = 800

interface Pan {
  readonly from: Readonly<Point>
  readonly to: Readonly<Point>
  readonly seconds: number
  passed: number
}

/** The camera of a war map. It follows a unit or moves to a point, and stays within the map. */
export class WarCamera {
  follow: { readonly position: Readonly<Point> } | null = null
  /** The centre of the view. */
  oriPos: Readonly<Point> = { x: 0, y: 0 }
  #reach: Readonly<Point> = { x: 0, y: 0 }
  #pan: Pan | null = null

  constructor(readonly node: Node) {}

  /** Sets the limits of the camera. `width` and `height` are divided by `scale`. */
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
    this.#pan = seconds ? { from: this.oriPos, to, seconds, passed: 0 } : null
    if (!seconds) this.#look(to)
  }

  onUpdate(dt: number): void {
    if (this.follow) {
      this.#pan = null
      this.#look(this.getEdge(this.follow.position))
    } else if (this.#pan) this.#goOn(this.#pan, dt)
  }

  /** Returns the nearest centre at which the view stays within the map. */
  getEdge({ x, y }: Readonly<Point>): Point {
    const { x: across, y: up } = this.#reach
    return { x: FixMath.clamp(x, -across, across), y: FixMath.clamp(y, -up, up) }
  }

  #goOn(pan: Pan, dt: number): void {
    const { from, to, seconds } = pan
    pan.passed += dt
    const part = pan.passed / seconds
    const share = part < 1 ? 1 - 2 ** (-10 * part) : 1
    this.#look({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share })
    if (part >= 1) this.#pan = null
  }

  #look(at: Readonly<Point>): void {
    this.oriPos = at
    this.node.setPosition(at)
  }
}
