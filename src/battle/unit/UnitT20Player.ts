/*
 * Gives a unit the AI and the hp bar for the team boss fight, and passes its hp changes and damage
 * on to `curRecord`, unless `isCallType` is set or there is no record.
 */
import { GlobalDefine } from "../../base/GlobalDefine"
import type { IAIHandle } from "../ai/IAIHandle"
import { T20PlayerAI } from "../ai/T20PlayerAI"
import type { DmgType } from "../enums"
import type { HpAction } from "./HpAction"
import { Unit } from "./Unit"
import type { UnitData } from "./UnitData"

/** A player in the fight against the guild's team boss. */
export class UnitT20Player extends Unit {
  override setHpBar(data: UnitData): void {
    const { renderMgr, roleId } = this.battleMain
    renderMgr.addHpBar(this, data.roleId === roleId ? "self" : "blue")
  }

  override newUnitAI(_data: UnitData): IAIHandle {
    return new T20PlayerAI()
  }

  override onHpAction(net: number, change: number): void {
    const { battleMain } = this
    if (battleMain.printLogFlag) battleMain.printLogDebug(`hp, id ${this.unitId}, damage ${net}, change ${change}`)
    if (!GlobalDefine.CLIENT_TYPE && !this.isCallType) battleMain.curRecord?.addHpState(this)
  }

  override onAddDamage(action: HpAction, kind: DmgType, value: number): void {
    if (this.isCallType) return
    // Uses the hp at the moment of the call, so the flag is 1 only if the hp is already 0 or less
    // when the damage is recorded.
    const dead = this.data.currenHp <= 0 ? 1 : 0
    this.battleMain.curRecord?.addDamage(action.attacker_id, action.defence_id, kind, value, dead)
  }
}
