/*
 * Switches to the hit animation on entry and polls its current frame, leaving as soon as that
 * reaches hitTime of the unit's model config.
 */
import { StateType, UnitConfig } from "../enums"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The unit plays its hit animation. */
export class UnitHitState extends State {
  constructor(ctr: StateCtr) {
    super(ctr, StateType.Hit, 2)
  }

  onEnter(): void {
    this._owner.animatorctr.changeState(UnitConfig.ANIMATOR_HIT)
  }

  onUpdate(): void {
    if (this._owner.animatorctr.curFrame >= this._owner.data.modelConfig.hitTime) this.changeState()
  }

  onExit(): void {}
}
