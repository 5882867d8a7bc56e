import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
import { Buff } from "./Buff"

const { roundInt } = FixMath

/** Takes a share of great hits: the greater they are, measured by the carrier's hit points, the more. */
export class BuffBlock extends Buff {
  override onShieldAction(damage: number): number {
    if (!this.isRunning) return 0
    const steps = this.config.param5 as readonly (readonly [threshold: number, share: number])[]
    const ratio = roundInt((damage / this.owner.data.getAttribByInt(AttribDefine.hp)) * 10000)
    const step = steps.findLast(([threshold]) => threshold <= ratio)
    return step ? roundInt((step[1] / 10000) * damage) : 0
  }
}
