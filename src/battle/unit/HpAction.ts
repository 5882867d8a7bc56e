import { ObjectPool } from "../../base/ObjectPool"
import { HealthType } from "../enums"

/** An hp change that is applied at the end of the frame. */
export class HpAction {
  /** Unit id, 0 if no unit caused the change. */
  attacker_id = 0
  defence_id = 0
  /** The amount. For damage, replaced by the amount after the fight's `injuryReduce` when it is applied. */
  health = 0
  healthType = HealthType.Invalid
  skillId = 0

  static readonly pool = new ObjectPool(HpAction, 50)
}
