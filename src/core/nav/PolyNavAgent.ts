import { printLogErr } from "../../base/log"
import { V2 } from "../../base/V2"
import type { PolyNav2D } from "./PolyNav2D"

/** Moves a character along paths or with the joystick. Without a map, it can walk everywhere. */
export class PolyNavAgent {
  /** In units per second. */
  maxSpeed = 80
  isMove = false
  /** The remaining points of the path. */
  activePath: V2[] = []
  pos = new V2()
  /** The facing direction: 1 is right, -1 is left. */
  dir = 1
  /** The movement of the last update. */
  velocity = new V2()

  constructor(public polyNav?: PolyNav2D | null) {}

  get hasPath(): boolean {
    return this.activePath.length > 0
  }

  get nextPoint(): V2 {
    return this.activePath[0] ?? this.pos
  }

  updatePolyNav(polyNav: PolyNav2D): void {
    this.polyNav = polyNav
  }

  /** Starts to walk to a point, or to the nearest walkable one. Returns false if it doesn't move. */
  setDestination(target: V2): boolean {
    if (!this.polyNav) {
      printLogErr("No PolyNav2D in scene!")
      return false
    }
    if (V2.distance(target, this.pos) < 1) {
      this.stop()
      return false
    }
    const { polyNav, pos, activePath } = this
    const goal = polyNav.pointIsValid(target) ? target : polyNav.getCloserEdgePoint(target)
    // The server rounds positions, which can move a character at the edge out of the walkable area.
    if (
      !polyNav.findPath(pos, goal, activePath) &&
      !polyNav.findPath(polyNav.getCloserEdgePoint(pos), goal, activePath)
    ) {
      this.stop()
      return false
    }
    this.isMove = true
    return true
  }

  stop(): void {
    this.activePath.length = 0
    this.isMove = false
  }

  /** Moves along the path. Returns false at its end. */
  onUpdate(dt: number): boolean {
    if (!this.hasPath) return false
    this.pos = this.#seek(this.maxSpeed * dt)
    if (this.hasPath) return true
    this.stop()
    return false
  }

  /** Moves in the joystick's direction. Changes `direction` to the vector of this movement. */
  setDirPos(direction: V2, dt: number): void {
    this.#face(direction.x)
    const candidate = direction
      .normalize()
      .multiplyScalar(this.maxSpeed * dt)
      .clone()
      .add(this.pos)
    this.pos =
      !this.polyNav || this.polyNav.pointIsValid(candidate) ? candidate : this.polyNav.getCloserEdgePoint(candidate)
  }

  /** Returns the position after a step, which can pass several points of the path. */
  #seek(step: number): V2 {
    let from = this.pos
    for (;;) {
      const target = this.activePath[0]!
      const distance = V2.distance(from, target)
      V2.subtract(this.velocity, target, from)
      if (distance >= step) break
      this.activePath.shift()
      if (!this.activePath.length) return target.clone()
      step -= distance
      from = target
    }
    this.#face(this.velocity.x)
    this.velocity.normalize().multiplyScalar(step)
    return from.clone().add(this.velocity)
  }

  #face(x: number): void {
    if (x) this.dir = x < 0 ? -1 : 1
  }
}
