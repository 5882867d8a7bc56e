import type { Point } from "../../../../base/V2"
import { MoveRange } from "./DevourGameDefine"
import { SceneUnit } from "./SceneUnit"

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

  /** Moves each axis separately, so that the fish can slide along the edge. */
  update(dt: number): void {
    const { node, radius, velocity } = this
    const { Top, Bottom, Left, Right } = MoveRange
    const step = dt * this.MoveSpeed
    if (velocity.x > 0 ? node.x < Right - radius : node.x > Left + radius) node.x += velocity.x * step
    if (velocity.y > 0 ? node.y < Top - radius : node.y > Bottom + radius) node.y += velocity.y * step
  }
}
