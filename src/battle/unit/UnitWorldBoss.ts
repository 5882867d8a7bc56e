import type { UnitRow } from "../rows"
import { UnitLivesBoss } from "./UnitLivesBoss"

/** The boss of the whole server. Its last row serves all further lives. */
export class UnitWorldBoss extends UnitLivesBoss {
  protected override nextLife(): UnitRow {
    return this.units[Math.min(this.units.length - 1, this.hpNum)]!
  }
}
