import type { AttributeScale } from "../skill/SkillRunner"
import { Buff } from "./Buff"

/** Summons a unit at the owner's position for the duration of the buff. A random vertical offset moves both. */
export class BuffCallUnit extends Buff {
  protected override onBegin(): void {
    const { param1: unitId, param2: noOffset, param5 } = this.config
    const scales = param5 as unknown as readonly AttributeScale[]
    this.runner.addCallUnit(unitId, this.center, this.currenTime, scales, this.skillPar, noOffset === 0)
  }
}
