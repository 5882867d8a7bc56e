/*
 * Keeps the unit idle and in place while the controller's dizz count is above zero. The entry
 * raises beControlled and the exit lowers it, so the two must stay paired.
 */
import { StateTrigerType, StateType, UnitConfig } from "../enums"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The unit is stunned as long as it has a stun buff. */
export class UnitDizzState extends State {
  constructor(ctr: StateCtr) {
    super(ctr, StateType.Dizz, 5)
  }

  onEnter(): void {
    const { animatorctr, movectr, buffCtr } = this._owner
    this._ctr.lockCurrenState = true
    this._ctr.beControlled++
    movectr.stopMove()
    if (!animatorctr.hasState(UnitConfig.ANIMATOR_IDLE)) animatorctr.changeState(UnitConfig.ANIMATOR_IDLE)
    buffCtr.triggerState(StateTrigerType.Dizz)
  }

  onUpdate(): void {
    // With two overlapping stuns, the count reaches zero only when both have ended.
    if (this._ctr.dizz <= 0) this.changeState()
  }

  onExit(): void {
    this._ctr.beControlled--
    this._owner.idle()
  }
}
