import { FixMath } from "../../base/FixMath"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** Charges the caster's skills. Fully charged skills become ready in the caster's next update. */
export class BuffRecoverPower extends Buff {
  protected override onBegin(): void {
    const { param1: kind, param2: value } = this.config
    if (kind !== 0) return
    const amount = round(value * this.skillPar)
    for (const skill of this.cast.data.skillList ?? []) {
      skill.currenPower = Math.min(roundInt(skill.currenPower + amount), skill.config.maxPower)
    }
  }
}
