import { FixMath } from "../../base/FixMath"
import { Buff } from "./Buff"
import { baseValue } from "./buffValues"

/** Bits of `param1`. */
const PERIODIC = 1
const FROM_OWNER = 8

/** Adds damage to the owner's normal attacks: to all, or to every `param4`-th one. */
export class BuffAttackAdd extends Buff {
  override calValue(count: number): number {
    const { param1: flags, param2: kind, param3: attribute, param4: period } = this.config
    if (flags & PERIODIC && count % period !== 0) return 0
    return FixMath.roundInt(baseValue(this, kind, attribute, (flags & FROM_OWNER) !== 0) * this.skillPar)
  }
}
