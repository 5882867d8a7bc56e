import { StateType } from "../enums"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The unit stands and looks for something to do. */
export class UnitIdleState extends State {
  /** For how many updates it has stood without a target. */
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
    else if (!unit.curTarget) this.freeNum++
    else if (unit.movectr.moveToTarget()) this.changeState(StateType.Move)
    else this.#faceTarget()
  }

  /** The unit stands before its target and waits for its next blow. */
  #faceTarget(): void {
    const unit = this._owner
    this.freeNum = 0
    unit.lookAt(unit.curTarget?.unit?.position)
    unit.applyTarget(true)
  }

  onExit(): void {
    this.freeNum = 0
  }
}
