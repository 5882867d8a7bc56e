import { ObjectPool } from "../../base/ObjectPool"
import { HealthType } from "../enums"

/** An hp change that is applied at the end of the frame. */
export class HpAction {
  /** Unit id, 0 if no unit caused the change. */
  attacker_id = 0
  defence_id = 0
  /** The amount. When damage is applied, it is first divided by the fight's `injuryReduce`. */
  health = 0
  healthType = HealthType.Invalid
  skillId = 0

  static readonly pool = new ObjectPool(HpAction, 50)
}
