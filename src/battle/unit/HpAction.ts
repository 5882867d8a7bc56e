import { ObjectPool } from "../../base/ObjectPool"
import { HealthType } from "../enums"

/** A change of hit points that waits for the end of the frame. */
export class HpAction {
  /** 0 when no unit caused it. */
  attacker_id = 0
  defence_id = 0
  /** The amount. Settling replaces that of a hurt by what the fight's factor leaves of it. */
  health = 0
  healthType = HealthType.Invalid
  skillId = 0

  static readonly pool = new ObjectPool(HpAction, 50)
}
