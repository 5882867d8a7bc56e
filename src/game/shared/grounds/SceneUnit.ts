import type { Point } from "../../../base/V2"

/** What stands on walkable grounds. Whoever stands lower is drawn over the others. */
export abstract class SceneUnit {
  /** To go with the next frame. */
  del = false
  isDestroy = false
  /** How far it reaches to each side, for those who want to stand at it. */
  protected readonly reach: number = 0

  /** `uid` is the role's or the box's own number. */
  constructor(
    readonly id: string,
    readonly uid: number,
  ) {}

  abstract position: Readonly<Point>
  /** Its place among all of them. */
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

  /** Edges that touch count. */
  overlaps(other: SceneUnit): boolean {
    const near = this.reach + other.reach
    const { x, y } = this.position
    return Math.abs(x - other.position.x) <= near && Math.abs(y - other.position.y) <= near
  }

  protected onUpdate(_dt: number): void {}
  protected onDestroy(): void {}
}
