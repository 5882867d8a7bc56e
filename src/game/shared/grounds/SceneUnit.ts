import type { Point } from "../../../base/V2"

/** A player, box or effect on a map. Units that stand lower are drawn over the others. */
export abstract class SceneUnit {
  /** Will be removed in the next frame. */
  del = false
  isDestroy = false
  /** Distance to each side within which `overlaps` counts other units. */
  protected readonly reach: number = 0

  /** `uid` is the id of the role or the number of the box. */
  constructor(
    readonly id: string,
    readonly uid: number,
  ) {}

  abstract position: Readonly<Point>
  /** Index in the drawing order. */
  abstract depth: number

  update(dt: number): void {
    if (!this.del) this.onUpdate(dt)
  }

  destroy(): void {
    if (this.isDestroy) return
    this.isDestroy = true
    this.del = true
    this.onDestroy()
  }

  /** Whether two units overlap or touch. */
  overlaps(other: SceneUnit): boolean {
    const near = this.reach + other.reach
    const { x, y } = this.position
    return Math.abs(x - other.position.x) <= near && Math.abs(y - other.position.y) <= near
  }

  protected onUpdate(_dt: number): void {}
  protected onDestroy(): void {}
}
