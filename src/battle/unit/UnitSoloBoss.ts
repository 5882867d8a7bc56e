import { ConfigGlobal } from "../../config/ConfigGlobal"
import type { UnitRow } from "../rows"
import type { UnitData } from "./UnitData"
import { UnitLivesBoss } from "./UnitLivesBoss"

/** Weapon and skeleton skins of each phase. The weapon also decides the normal attack. */
const PHASES = [
  { weapon: 4011, skins: ["1", "2", "3", "4"] },
  { weapon: 4012, skins: ["2", "3", "4"] },
  { weapon: 4013, skins: ["3", "4"] },
  { weapon: 4014, skins: ["4"] },
]

/** The guild's solo boss. It changes its look as it loses lives, and never dies. */
export class UnitSoloBoss extends UnitLivesBoss {
  private _index = 0

  override init(data: UnitData): void {
    super.init(data)
    this.#wearSkins()
  }

  override get weapon(): number {
    return PHASES[this._index]!.weapon
  }

  protected override nextLife(): UnitRow {
    const thresholds = ConfigGlobal.league_solo_chapter_transform_level
    const phase = this._index
    while (this._index < PHASES.length - 1 && this.hpNum >= thresholds[this._index]!) this._index++
    if (this._index !== phase) this.#wearSkins()
    return this.units[Math.min(this.units.length - 1, this.hpNum)]!
  }

  #wearSkins(): void {
    if (this.modelObj) this.modelObj.skins = PHASES[this._index]!.skins
  }
}
