import { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"

/** A pooled request to place a unit at a point in its next think pass. */
export class TargetPoint {
  static readonly TP_Move = 0
  /** Knock-ups. */
  static readonly TP_Control = 1
  static readonly TP_Forced = 2

  static readonly #pool = new ObjectPool(TargetPoint, 30)

  static toPos(point: Readonly<V2>, priority = TargetPoint.TP_Move): TargetPoint {
    const record = TargetPoint.#pool.alloc()
    record.priority = priority
    record.nextPos.set(point)
    return record
  }

  static free(record: TargetPoint): void {
    TargetPoint.#pool.free(record)
  }

  priority = TargetPoint.TP_Move
  readonly nextPos = new V2()
}
