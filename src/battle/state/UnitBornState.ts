/*
 * Plays the appearing animation, waits for the model's `chuxian_time` and then hands over to Idle.
 */
import { FixMath } from "../../base/FixMath"
import { StateType, UnitConfig } from "../enums"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The unit is appearing. Searches don't find it yet. */
export class UnitBornState extends State {
  private _time = 0

  constructor(ctr: StateCtr) {
    super(ctr, StateType.Born, 90)
  }

  onEnter(): void {
    this._owner.animatorctr.changeState(UnitConfig.ANIMATOR_CHUXIAN)
    this._time = this._owner.data.modelConfig.chuxian_time
  }

  onUpdate(dt: number): void {
    // Idle follows one update after the time has run out; with a time of 0, the first update
    // changes to it.
    if (this._time <= 0) this.changeState(StateType.Idle)
    else this._time = FixMath.round(this._time - dt)
  }

  onExit(): void {}
}
