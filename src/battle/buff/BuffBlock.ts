import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import { Buff } from "./Buff"

const { roundInt } = FixMath

/** Blocks a share of each hit. The share depends on the ratio of the damage to the owner's maximum hit points. */
export class BuffBlock extends Buff {
  override onShieldAction(damage: number): number {
    if (!this.isRunning) return 0
    const steps = this.config.param5 as readonly (readonly [threshold: number, share: number])[]
    const ratio = roundInt((damage / this.owner.data.getAttribByInt(AttribDefine.hp)) * WHOLE)
    const step = steps.findLast(([threshold]) => threshold <= ratio)
    return step ? roundInt((step[1] / WHOLE) * damage) : 0
  }
}
