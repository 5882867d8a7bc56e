import { FixMath } from "../../base/FixMath"
import { Buff } from "./Buff"
import { baseValue } from "./buffValues"

/** Bits of `param1`. */
const EVERY_FEW = 1
const OF_CARRIER = 8

/** More damage on normal attacks, on all or on every few. */
export class BuffAttackAdd extends Buff {
  override calValue(count: number): number {
    const { param1: flags, param2: kind, param3: attribute, param4: period } = this.config
    if (flags & EVERY_FEW && count % period !== 0) return 0
    return FixMath.roundInt(baseValue(this, kind, attribute, (flags & OF_CARRIER) !== 0) * this.skillPar)
  }
}
