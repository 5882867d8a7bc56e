import { StateType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { StateCtr } from "./StateCtr"

/** A state of a unit's state machine. */
export abstract class State {
  protected _owner!: Unit

  constructor(
    protected readonly _ctr: StateCtr,
    readonly type: StateType,
    readonly priority: number,
  ) {}

  set owner(unit: Unit) {
    this._owner = unit
  }

  abstract onEnter(): void
  abstract onUpdate(dt: number): void
  abstract onExit(): void

  /** Without a type, changes to Idle, or to Dead if the unit has died. */
  protected changeState(type?: StateType): void {
    if (type !== undefined) {
      this._ctr.changeStateType(type)
      return
    }
    this._ctr.lockCurrenState = false
    if (this._owner.isDead) this._owner.changeDeadState()
    else this._ctr.changeStateType(StateType.Idle)
  }
}
