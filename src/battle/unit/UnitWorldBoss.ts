import type { UnitRow } from "../rows"
import { UnitLivesBoss } from "./UnitLivesBoss"

/** The world boss. All lives after the last row use that row. */
export class UnitWorldBoss extends UnitLivesBoss {
  protected override nextLife(): UnitRow {
    return this.units[Math.min(this.units.length - 1, this.hpNum)]!
  }
}
