import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { AttribDefine } from "../../config/contract/attributes"
import { PathState } from "../enums"
import type { Unit } from "./Unit"

const { round, roundInt, distanceX } = FixMath

const step = new V2()

/** Moves a unit along the x axis to its current target, or into attack range of it. */
export class MovementCtr {
  private _owner!: Unit
  private _play = false
  private readonly _targetPosition = new V2()
  private _state = PathState.Stop
  private _speed = 0
  /** Lowest and highest x that the unit may reach. */
  limitRangle?: [number, number]

  init(owner: Unit): void {
    this._owner = owner
    this._targetPosition.set(owner.position)
  }

  get state(): PathState {
    return this._state
  }

  /** Starts walking. Returns false if there is nowhere to go. */
  startMove(): boolean {
    this._play = this.#updatePath()
    return this._play
  }

  /** Starts walking to the current target. Returns false if there is none or the unit is already there. */
  moveToTarget(): boolean {
    const target = this._owner.curTarget
    if (!target) return false
    if (target.unit) target.pos.set(target.unit.position)
    return distanceX(target.pos, this._owner.position) > 1 && this.startMove()
  }

  stopMove(): void {
    if (!this._play) return
    this._play = false
    this.#stopPath()
  }

  canMove(): boolean {
    const unit = this._owner
    if (unit.statectr.bound > 0) return false
    this._speed = unit.data.getAttrib(AttribDefine.speed)
    return this._speed >= 0.1
  }

  onUpdate(dt: number): void {
    if (!this._play) return
    if (!this.#updatePath()) {
      this.stopMove()
      return
    }
    const unit = this._owner
    const target = this._targetPosition
    const distance = distanceX(target, unit.position)
    if (distance <= 0.1) {
      // Only a walk to a place changes the unit's y.
      step.set(target.x, unit.curTarget?.unit ? unit.position.y : target.y)
      unit.position = step
      this.stopMove()
    } else {
      unit.lookAt(target)
      step.set(unit.position)
      step.x += round(unit.direction * Math.min(round(this._speed * dt), distance))
      unit.position = step
    }
  }

  reset(): void {
    this.#stopPath()
  }

  /** Updates the path to the target's current position. Returns false if there is nowhere to go. */
  #updatePath(): boolean {
    const unit = this._owner
    const target = unit.curTarget
    if (!target || !this.canMove()) return false
    const { unit: enemy } = target
    if (enemy && !enemy.isDestroy) target.pos.set(enemy.position)
    if (enemy?.isDead) {
      unit.curTarget = undefined
      return false
    }
    if (!enemy) this.#startPath(target.pos.x, target.pos.y)
    else if (!this.#approach(enemy)) this.#stopPath()
    return this._state === PathState.Seeking
  }

  /** Starts a path to the point from which the enemy is in attack range. Returns false if it already is. */
  #approach(enemy: Unit): boolean {
    const unit = this._owner
    const reach = roundInt(roundInt(unit.radiusSize + enemy.radiusSize) + unit.attackDistance)
    const { x, y } = enemy.position
    const gap = distanceX(enemy.position, unit.position)
    if (gap <= reach) return false
    const side = unit.position.x > x ? 1 : -1
    this.#startPath(x + round((gap - round(reach - 0.1)) * side), y)
    return true
  }

  #startPath(x: number, y: number): void {
    this._targetPosition.set(Math.min(x, this.limitRangle?.[1] ?? x), y)
    if (distanceX(this._targetPosition, this._owner.position) > 0.1) this._state = PathState.Seeking
  }

  #stopPath(): void {
    const unit = this._owner
    unit.animatorctr.speed = 1
    this._targetPosition.set(unit.position)
    this._state = PathState.Stop
  }
}
