import { TargetFilter } from "../enums"
import { type Skill, SkillState } from "../skill/Skill"
import { TargetUnit } from "../skill/TargetUnit"
import type { Unit } from "../unit/Unit"

/** Chooses a unit's target and skills. It only requests them; the unit's states carry them out. */
export abstract class IAIHandle {
  cast!: Unit

  abstract startSkill(): void

  handleAction(): void {
    const target = this.getTarget()
    this.startSkill()
    this.selectTarget(target)
  }

  getTarget(): Unit | undefined {
    return this.cast.hatredCtr.getMaxHatredUnit()
  }

  /** Requests the unit as the target. Returns false if there is none or a more urgent request stands. */
  selectTarget(unit: Unit | undefined): boolean {
    if (!unit) return false
    const { wantTarget } = this.cast
    if (wantTarget?.unit === unit && wantTarget.priority === TargetUnit.TP_AutoFind) {
      wantTarget.pos.set(unit.position)
      return true
    }
    this.cast.wantTarget = TargetUnit.toUnit(unit, TargetUnit.TP_AutoFind)
    return this.cast.wantTarget?.unit === unit
  }

  /** Whether the skill is ready and an enemy is within `range`; 0 is unlimited. */
  protected canUse(skill: Skill, range = skill.config.autoDis): boolean {
    if (skill.state !== SkillState.Ready) return false
    return this.cast.battleMain.unitMgr.findTarget(this.cast, TargetFilter.Enemy, range).length > 0
  }

  protected isDelayOver(skill: Skill): boolean {
    return this.cast.aiTime >= skill.useDelay
  }

  protected get skills(): readonly Skill[] {
    return this.cast.data.skillList ?? []
  }
}
