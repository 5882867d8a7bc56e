import { FixMath } from "../../base/FixMath"
import { PathState, StateType, UnitConfig } from "../enums"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

const { round, distanceX } = FixMath

/** The unit walks to its target until it can attack or use a skill. */
export class UnitMoveState extends State {
  constructor(ctr: StateCtr) {
    super(ctr, StateType.Move, 3)
  }

  onEnter(): void {
    if (this._owner.movectr.moveToTarget()) this._owner.animatorctr.changeState(UnitConfig.ANIMATOR_MOVE, false)
    else this.#leaveOrFollow()
  }

  onUpdate(): void {
    const unit = this._owner
    if (!unit.curTarget || unit.checkTarget()) {
      this.#leaveOrFollow()
    } else if (unit.movectr.state === PathState.Seeking) {
      if (!unit.animatorctr.hasState(UnitConfig.ANIMATOR_MOVE)) {
        unit.animatorctr.changeState(UnitConfig.ANIMATOR_MOVE, false)
      }
    } else {
      this.#leaveOrFollow()
    }
  }

  onExit(): void {
    const unit = this._owner
    if (unit.curTarget) {
      unit.lookAt(unit.curTarget.unit?.position)
      unit.applyTarget(true)
    }
    unit.movectr.stopMove()
  }

  /** Leaves the state, unless the target has moved out of reach and can be followed at once. */
  #leaveOrFollow(): void {
    const unit = this._owner
    const target = unit.curTarget
    if (target?.unit && unit.animatorctr.hasState(UnitConfig.ANIMATOR_MOVE)) {
      const reach = unit.radiusSize + target.unit.radiusSize
      const gap = round(distanceX(target.pos, unit.position) - reach)
      if (gap > unit.attackDistance && unit.movectr.moveToTarget()) return
    }
    this.changeState()
  }
}
