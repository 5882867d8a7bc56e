import { StateType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { State } from "./State"
import { UnitBornState } from "./UnitBornState"
import { UnitDeadState } from "./UnitDeadState"
import { UnitDizzState } from "./UnitDizzState"
import { UnitHitState } from "./UnitHitState"
import { UnitHitThrowState } from "./UnitHitThrowState"
import { UnitIdleState } from "./UnitIdleState"
import { UnitMoveState } from "./UnitMoveState"
import { UnitOverState } from "./UnitOverState"
import { UnitSkillState } from "./UnitSkillState"

/** A unit's state machine, and the number of active buffs of each kind that controls or protects the unit. */
export class StateCtr {
  private _owner?: Unit
  private _currentState?: State
  /** `Dead` if there is no state. Kept in a field because it is read very often. */
  currentStateType = StateType.Dead
  /** False once the unit is dead: no other state can follow. */
  needChangeState = true
  /** Only states of equal or higher priority can replace the current one. */
  lockCurrenState = false
  private readonly _stateList: readonly State[] = [
    new UnitIdleState(this),
    new UnitMoveState(this),
    new UnitHitState(this),
    new UnitSkillState(this),
    new UnitDizzState(this),
    new UnitDeadState(this),
    new UnitBornState(this),
    new UnitOverState(this),
    new UnitHitThrowState(this),
  ]
  private readonly _byType: (State | undefined)[] = new Array(StateType.VirtualAct + 1).fill(undefined)
  banSkill = 0
  banAct = 0
  dizz = 0
  invincible = 0
  bound = 0
  notControlled = 0
  /** Above 0 while a stun, a knock-up or the fight mode controls the unit. Its AI is paused. */
  beControlled = 0
  notGetDamage = 0

  constructor() {
    for (const state of this._stateList) this._byType[state.type] = state
  }

  init(owner: Unit): void {
    if (this._owner === owner) return
    this._owner = owner
    for (const state of this._stateList) state.owner = owner
  }

  reset(): void {
    this.banSkill = 0
    this.banAct = 0
    this.dizz = 0
    this.invincible = 0
    this.bound = 0
    this.notControlled = 0
    this.beControlled = 0
    this.notGetDamage = 0
    this.currentState = undefined
    this.needChangeState = true
    this.lockCurrenState = false
  }

  get currentState(): State | undefined {
    return this._currentState
  }

  set currentState(state: State | undefined) {
    this._currentState = state
    this.currentStateType = state?.type ?? StateType.Dead
  }

  onUpdate(dt: number): void {
    if (this.dizz > 0 && this.currentStateType !== StateType.Dizz) this.changeStateType(StateType.Dizz)
    this._currentState?.onUpdate(dt)
  }

  checkState(state: State): boolean {
    const { currentState } = this
    if (!this.needChangeState || state === currentState) return false
    return !(currentState && this.lockCurrenState && currentState.priority > state.priority)
  }

  checkStateType(type: StateType): boolean {
    const state = this.getState(type)
    return state !== undefined && this.checkState(state)
  }

  changeState(state: State): void {
    if (!this.checkState(state)) return
    this.currentState?.onExit()
    this.currentState = state
    state.onEnter()
  }

  /** Returns the state of that type, also if the change was refused. */
  changeStateType(type: StateType): State | undefined {
    const state = this.getState(type)
    if (state) this.changeState(state)
    return state
  }

  getState(type: StateType): State | undefined {
    return this._byType[type]
  }
}
