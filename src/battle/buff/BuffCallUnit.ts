import type { AttributeScale } from "../skill/SkillRunner"
import { Buff } from "./Buff"

/** Summons a unit for the buff's time. With the random offset the carrier moves up or down together with it. */
export class BuffCallUnit extends Buff {
  protected override onBegin(): void {
    const { param1: unitId, param2: still, param5 } = this.config
    const scales = param5 as unknown as readonly AttributeScale[]
    this.runner.addCallUnit(unitId, this.place, this.currenTime, scales, this.skillPar, still === 0)
  }
}
