import type { Point } from "../../../../base/V2"
import { MoveRange } from "./DevourGameDefine"
import { SceneUnit } from "./SceneUnit"

/** The player's own body. The bigger, the slower. */
export class SceneRole extends SceneUnit {
  velocity: Readonly<Point> = { x: 0, y: 0 }

  get MoveSpeed(): number {
    return 1 / this.node.scaleY
  }

  moveToDir(velocity: Readonly<Point>): void {
    this.velocity = { ...velocity }
    if (velocity.x) this.node.flipX = velocity.x < 0
  }

  /** Each way by itself, so that it slides along an edge. */
  update(dt: number): void {
    const { node, radius, velocity } = this
    const { Top, Bottom, Left, Right } = MoveRange
    const step = dt * this.MoveSpeed
    if (velocity.x > 0 ? node.x < Right - radius : node.x > Left + radius) node.x += velocity.x * step
    if (velocity.y > 0 ? node.y < Top - radius : node.y > Bottom + radius) node.y += velocity.y * step
  }
}
