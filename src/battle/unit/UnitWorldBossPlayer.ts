import type { IAIHandle } from "../ai/IAIHandle"
import { T20PlayerAI } from "../ai/T20PlayerAI"
import { Unit } from "./Unit"
import type { UnitData } from "./UnitData"

/** A player in the fight against the world boss. Only the local player has an hp bar. */
export class UnitWorldBossPlayer extends Unit {
  override setHpBar(data: UnitData): void {
    const { renderMgr, roleId } = this.battleMain
    if (data.roleId === roleId) renderMgr.addHpBar(this, "self")
  }

  override newUnitAI(_data: UnitData): IAIHandle {
    return new T20PlayerAI()
  }
}
