import { ObjectPool } from "../../base/ObjectPool"
import type { Unit } from "../unit/Unit"
import type { Skill } from "./Skill"

/** A pooled request for a unit to use a skill. */
export class TargetSkill {
  static readonly TP_AutoFind = 0
  static readonly TP_ManualPoint = 1
  static readonly TP_Forced = 2

  static readonly #pool = new ObjectPool(TargetSkill, 50)

  static toSkill(skill: Skill, priority = TargetSkill.TP_AutoFind): TargetSkill {
    const record = TargetSkill.#pool.alloc()
    record.priority = priority
    record.skill = skill
    return record
  }

  static free(record: TargetSkill): void {
    record.target = undefined
    TargetSkill.#pool.free(record)
  }

  priority = TargetSkill.TP_AutoFind
  skill!: Skill
  /** The unit that the skill use is locked on, if any. */
  target?: Unit
}
