import { GlobalDefine } from "../../base/GlobalDefine"
import type { DmgType } from "../enums"
import type { UnitRow } from "../rows"
import type { HpAction } from "./HpAction"
import { UnitLivesBoss } from "./UnitLivesBoss"

/** The guild's team boss, which dies with its last life. */
export class UnitT20Boss extends UnitLivesBoss {
  protected override readonly maxLivesAtOnce = Number.POSITIVE_INFINITY
  /** Index in `units` of the current life. */
  index = 0

  protected override nextLife(): UnitRow | undefined {
    return this.units[++this.index]
  }

  override onHpAction(net: number, change: number): void {
    super.onHpAction(net, change)
    if (!GlobalDefine.CLIENT_TYPE) this.battleMain.curRecord?.addHpState(this)
  }

  override onAddDamage(action: HpAction, kind: DmgType, value: number): void {
    this.battleMain.curRecord?.addDamage(action.attacker_id, action.defence_id, kind, value, 0)
  }
}
