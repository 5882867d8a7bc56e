import { StateType } from "../enums"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The unit stands until it has a skill to use or a target to walk to. */
export class UnitIdleState extends State {
  /** Number of updates without a target. */
  freeNum = 0

  constructor(ctr: StateCtr) {
    super(ctr, StateType.Idle, 1)
  }

  onEnter(): void {
    this._owner.idle()
    this._owner.movectr.stopMove()
    this.freeNum = 0
  }

  onUpdate(): void {
    const unit = this._owner
    unit.applyTarget()
    unit.applySkill()
    if (unit.curSkill?.target || unit.checkTarget()) this.changeState(StateType.Skill)
    else if (unit.curTarget) this.changeState(StateType.Move)
    else this.freeNum++
  }

  onExit(): void {
    this.freeNum = 0
  }
}
