/*
 * Takes a unit through its death: it blocks the state machine, plays an animation or an effect,
 * starts the skills listed in the unit's row, then waits, hides the unit and destroys it.
 * `setParam` supplies the waiting time and rewinds the steps, so each death needs it; `onEnter`
 * resets the clock alone.
 */
import { FixMath } from "../../base/FixMath"
import { BattleFlag, BindType, StateType, UnitConfig } from "../enums"
import { SkillRunner } from "../skill/SkillRunner"
import { State } from "./State"
import type { StateCtr } from "./StateCtr"

/** The unit has died. After `deadTime` it is hidden, and an update later it is destroyed. */
export class UnitDeadState extends State {
  private _time = 0
  private _deadTime = 0
  private _step = 1

  constructor(ctr: StateCtr) {
    super(ctr, StateType.Dead, 99)
  }

  onEnter(): void {
    const unit = this._owner
    // From here on `checkState` refuses every other state until the controller is reset.
    this._ctr.needChangeState = false
    this._ctr.lockCurrenState = true
    this._ctr.beControlled++
    this._time = 0
    const { dead_effect, dead_skills } = unit.config
    if (dead_effect > 0) {
      unit.visible = false
      this.#showEffect(dead_effect)
    } else {
      unit.animatorctr.changeState(UnitConfig.ANIMATOR_DEAD)
    }
    // The table of the main chapter's units has no such column.
    for (const skillId of dead_skills ?? []) this.#startSkill(skillId)
  }

  setParam(): void {
    this._deadTime = this._owner.data.modelConfig.deadTime
    this._step = 1
  }

  onUpdate(dt: number): void {
    if (this._time < this._deadTime) {
      this._time = FixMath.round(this._time + dt)
      return
    }
    // With a dead time of 1 and updates of 0.4, three updates pass, the fourth hides the unit and
    // the fifth destroys it. Later ones would do nothing but count.
    if (this._step === 1) this._owner.visible = false
    else if (this._step === 2) this._owner.destroy()
    this._step++
  }

  onExit(): void {
    this._ctr.beControlled--
  }

  #showEffect(id: number): void {
    const unit = this._owner
    const { battleFlag, renderMgr } = unit.battleMain
    const shown = BattleFlag.OPEN_GRAPHIC | BattleFlag.UI_MASK | BattleFlag.SIMP_MODEL
    // Graphics must be on, and neither of the other two flags may be set.
    if ((battleFlag & shown) !== BattleFlag.OPEN_GRAPHIC) return
    const effect = renderMgr.allocEffect(id)
    if (!effect) return
    effect.position = unit.getBindPos(BindType.bp_lead).clone()
    effect.carrier = unit
  }

  #startSkill(skillId: number): void {
    const unit = this._owner
    const skill = unit.battleMain.unitMgr.newSkill(skillId, 1)
    if (!skill) return
    skill.triggerEffect = false
    const runner = new SkillRunner()
    runner.init(unit, skill, true)
    // Set before the start, so that the skill begins with the dead unit itself as its target.
    runner.lockTarget = unit
    runner.start()
    unit.skillctr.addRunner(runner)
  }
}
