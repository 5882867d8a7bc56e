/*
 * Turns the unit's current skill, or its ready normal attack, into a running SkillRunner and stays
 * until that runner is interrupted. The runner is held both here and in the unit's
 * currenSkillRunner; leaving the state interrupts it and clears both.
 */
import { StateType } from "../enums"
import { SkillState } from "../skill/Skill"
import { SkillRunner } from "../skill/SkillRunner"
import { TargetSkill } from "../skill/TargetSkill"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The unit uses the requested skill, or else its normal attack. The skill runner unlocks the state when it ends. */
export class UnitSkillState extends State {
  private _runner?: SkillRunner

  constructor(ctr: StateCtr) {
    super(ctr, StateType.Skill, 4)
  }

  onEnter(): void {
    const unit = this._owner
    if (!unit.curSkill) {
      const { attack } = unit.data
      // A missing attack or one that isn't Ready ends the state here, before it gets locked.
      if (attack?.state !== SkillState.Ready) {
        this.changeState()
        return
      }
      unit.wantSkill = TargetSkill.toSkill(attack)
      unit.applySkill()
    }
    unit.idle()
    unit.lookAt(unit.curTarget?.unit?.position)
    unit.currenSkillRunner?.interrupt()
    this._ctr.lockCurrenState = true

    const { skill, target } = unit.curSkill!
    const runner = new SkillRunner()
    runner.init(unit, skill)
    runner.start()
    if (target) runner.lockTarget = target
    unit.skillctr.addRunner(runner)
    this._runner = runner
    unit.currenSkillRunner = runner
  }

  onUpdate(): void {
    const unit = this._owner
    if (unit.wantSkill) {
      // A new request waits while the state is locked, so it doesn't cut the running skill short.
      if (this._ctr.lockCurrenState) return
      this._runner?.interrupt()
      unit.currenSkillRunner = undefined
      unit.applySkill()
      // Enters again directly, so onExit doesn't run between the two skills and the lock is set
      // anew.
      this.onEnter()
    } else if (!this._runner || this._runner.isInterrupt) {
      this.changeState()
    }
  }

  onExit(): void {
    const unit = this._owner
    unit.applySkill(true)
    this._runner?.interrupt()
    this._runner = undefined
    unit.currenSkillRunner = undefined
    unit.movectr.startMove()
  }
}
