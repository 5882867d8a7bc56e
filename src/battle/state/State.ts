import { StateType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { StateCtr } from "./StateCtr"

/** What a unit does at the moment. */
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

  /** Without a type the state is left for Idle, or for Dead when the unit died meanwhile. */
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
