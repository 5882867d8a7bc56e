import type { Point } from "../../../../base/V2"
import { MoveRange } from "./DevourGameDefine"
import { SceneUnit } from "./SceneUnit"

/** Joystick offsets up to this length on both axes don't move the fish. */
const STILL = 0.01

/** The player's fish. Larger fish are slower. */
export class SceneRole extends SceneUnit {
  velocity: Readonly<Point> = { x: 0, y: 0 }

  get MoveSpeed(): number {
    return 1 / this.node.scaleY
  }

  moveToDir(velocity: Readonly<Point>): void {
    this.velocity = { ...velocity }
    if (velocity.x) this.node.flipX = velocity.x < 0
  }

  /** Moves the fish. It slides along the edges of the pond. */
  update(dt: number): void {
    const { node, radius } = this
    const { x, y } = this.velocity
    const { Top, Bottom, Left, Right } = MoveRange
    if (Math.abs(x) <= STILL && Math.abs(y) <= STILL) return
    const isFreeX = x > 0 ? node.x < Right - radius : node.x > Left + radius
    const isFreeY = y > 0 ? node.y < Top - radius : node.y > Bottom + radius
    const step = dt * this.MoveSpeed
    node.setPosition(node.x + (isFreeX ? x * step : 0), node.y + (isFreeY ? y * step : 0))
  }
}
