import { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"
import type { Unit } from "../unit/Unit"

/** A pooled request for a unit to attack another unit, or to walk to a point. */
export class TargetUnit {
  static readonly T_Position = 1
  static readonly T_Unit = 2

  static readonly TP_AutoFind = 0
  static readonly TP_ManualPoint = 1
  static readonly TP_Forced = 2

  static readonly #pool = new ObjectPool(TargetUnit, 50)

  static toUnit(unit: Unit, priority?: number): TargetUnit
  static toUnit(unit: Unit | undefined, priority?: number): TargetUnit | undefined
  static toUnit(unit: Unit | undefined, priority = TargetUnit.TP_AutoFind): TargetUnit | undefined {
    if (!unit) return undefined
    const record = TargetUnit.toPos(unit.position, priority)
    record.type = TargetUnit.T_Unit
    record.unit = unit
    return record
  }

  static toPos(point: Readonly<V2>, priority = TargetUnit.TP_AutoFind): TargetUnit {
    const record = TargetUnit.#pool.alloc()
    record.type = TargetUnit.T_Position
    record.priority = priority
    record.pos.set(point)
    return record
  }

  static free(record: TargetUnit): void {
    record.unit = undefined
    TargetUnit.#pool.free(record)
  }

  type = TargetUnit.T_Position
  priority = TargetUnit.TP_AutoFind
  unit?: Unit
  /** The target point. For a unit: its position when it was last read. */
  readonly pos = new V2()
}
