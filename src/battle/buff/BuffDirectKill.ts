import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import { HealthType } from "../enums"
import { Buff } from "./Buff"

const { round } = FixMath

/** Kills the owner if its hit points are at or below a threshold. */
export class BuffDirectKill extends Buff {
  protected override onBegin(): void {
    const { config, owner, runner } = this
    if (config.param1 !== 0) return
    const hp = owner.data.getAttrib(AttribDefine.hp)
    const share = round(owner.data.currenHp / hp)
    if (share <= round((config.param2 * this.skillPar) / WHOLE)) runner.healthTarget(owner, hp, HealthType.Hurt_Crit)
  }
}
