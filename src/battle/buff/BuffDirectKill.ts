import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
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
    if (share <= round((config.param2 * this.skillPar) / 10000)) runner.healthTarget(owner, hp, HealthType.Hurt_Crit)
  }
}
