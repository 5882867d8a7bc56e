import { printLogErr } from "../../base/log"
import { V2 } from "../../base/V2"
import type { PolyNav2D } from "./PolyNav2D"

/** Walks one character over a map's ground, or freely without one. */
export class PolyNavAgent {
  /** Units a second. */
  maxSpeed = 80
  isMove = false
  /** The points still to reach. */
  activePath: V2[] = []
  pos = new V2()
  /** 1 looks right, -1 left. */
  dir = 1
  /** The last step. */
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

  /** Sets out for a point, or for the nearest to it that can be stood on. */
  setDestination(target: V2): boolean {
    if (!this.polyNav) {
      printLogErr("No PolyNav2D in scene!")
      return false
    }
    if (V2.distance(target, this.pos) < 1) {
      this.stop()
      return false
    }
    const goal = this.polyNav.pointIsValid(target) ? target : this.polyNav.getCloserEdgePoint(target)
    if (!this.polyNav.findPath(this.pos, goal, this.activePath)) {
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

  /** Follows the path; false once there is nothing left to reach. */
  onUpdate(dt: number): boolean {
    if (!this.hasPath) return false
    this.pos = this.#seek(this.maxSpeed * dt)
    if (this.hasPath) return true
    this.stop()
    return false
  }

  /** One step of the joystick. `direction` becomes the step. */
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

  /** What is left of the step at a point goes on towards the next. */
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
