/*
 * Moves a thrown unit along a curve from its start point. onEnter locks the state and stops
 * walking, setThrowHit then supplies the flight, and onUpdate hands over one point at a time
 * through nextPoint until the duration is reached. An update that finds no flight set ends the
 * state at once.
 */
import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { StateType, UnitConfig } from "../enums"
import { TargetPoint } from "../skill/TargetPoint"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

const { round } = FixMath

const point = new V2()

/** The unit is knocked up. Each update computes a position, which the next think pass applies. */
export class UnitHitThrowState extends State {
  private readonly _start = new V2()
  private _time = 0
  private _duration = 0
  private _height = 0
  private _distance = 0
  private _flying = false

  constructor(ctr: StateCtr) {
    super(ctr, StateType.HitThrow, 8)
  }

  onEnter(): void {
    this._owner.idle()
    this._ctr.lockCurrenState = true
    this._owner.movectr.stopMove()
    this._ctr.beControlled++
  }

  /** `duration` in seconds. A negative `distance` moves the unit to the left. */
  setThrowHit(height: number, duration: number, distance: number): void {
    const unit = this._owner
    this._duration = duration
    this._height = height
    this._distance = unit.battleMain.hitThrowDis ? distance : 0
    this._start.set(unit.position)
    this._time = 0
    this._flying = true
    unit.animatorctr.changeState(UnitConfig.ANIMATOR_JIFEI, false)
  }

  onUpdate(dt: number): void {
    const unit = this._owner
    // The last point is set in the same update that clears _flying, so the state lasts one more
    // update and the think pass can still apply that point.
    if (!this._flying) {
      unit.nextPoint = undefined
      this.changeState()
      return
    }
    const p = this._duration > 0 ? round(this._time / this._duration) : 0
    const ease = round(p * (2 - p))
    // Both curves give 0.75 at p = 0.5, so the height doesn't jump there. The last step can
    // overshoot, as with p = 1.023, where 1 − p² is negative and becomes 0.
    const rise = this._height > 0 ? this._height * (p < 0.5 ? ease : Math.max(round(1 - p * p), 0)) : 0
    point.set(this._start.x + this._distance * ease, this._start.y + rise)
    const range = unit.movectr.limitRangle
    if (range) point.x = Math.max(Math.min(point.x, range[1]), range[0])
    unit.nextPoint = TargetPoint.toPos(point, TargetPoint.TP_Control)
    if (this._time >= this._duration) {
      this._time = 0
      this._flying = false
    } else {
      this._time = round(this._time + dt)
    }
  }

  onExit(): void {
    this._ctr.beControlled--
    this._time = 0
    this._flying = false
  }
}
