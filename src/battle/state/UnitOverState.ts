/*
 * Puts the unit in its idle animation and locks the state. stopAI is a counter, so the exit takes
 * back only what the entry added.
 */
import { StateType, UnitConfig } from "../enums"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The fight is over: the unit stands still. */
export class UnitOverState extends State {
  constructor(ctr: StateCtr) {
    super(ctr, StateType.Over, 100)
  }

  onEnter(): void {
    this._owner.stopAI++
    this._owner.animatorctr.changeState(UnitConfig.ANIMATOR_IDLE)
    this._ctr.lockCurrenState = true
  }

  onUpdate(): void {}

  onExit(): void {
    this._owner.stopAI--
  }
}
