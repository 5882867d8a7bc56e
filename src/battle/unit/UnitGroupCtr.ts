import { V2 } from "../../base/V2"
import { StateType } from "../enums"
import type { PlayerData } from "../runner/BattleData"
import { TargetUnit } from "../skill/TargetUnit"
import type { Unit } from "./Unit"

/** The places of a side's formation, seen from its base. */
const SLOTS: readonly (readonly [x: number, y: number])[] = [
  [220, 0],
  [210, -60],
  [240, 60],
  [140, 0],
  [130, -60],
  [160, 60],
]

/** One side of a fight, or one player of a team, with its pets. */
export class UnitGroupCtr {
  playerData?: PlayerData
  units: Unit[] = []
  player?: Unit
  offsetY = 0
  offsetX = 0
  /** 0 faces right, 1 is mirrored. */
  type = 0

  /** Puts every unit on its place from the base at `x`, or sends it there. */
  positionSelected(x: number, teleport = false, keepPlayer = false): void {
    if (!this.player) return
    for (const unit of this.units) {
      if (!unit || (keepPlayer && unit === this.player)) continue
      const [slotX, slotY] = SLOTS[unit.data.idleIndex - 1]!
      const side = slotX + this.offsetX
      const point = new V2(x + (this.type === 0 ? side : -side), slotY + this.offsetY)
      if (teleport) {
        unit.nextPoint = undefined
        unit.curTarget = undefined
        unit.wantTarget = undefined
        unit.position = point
      } else {
        unit.wantTarget = TargetUnit.toPos(point, TargetUnit.TP_ManualPoint)
      }
      unit.movectr.limitRangle = this.type === 0 ? [this.offsetX, point.x] : [point.x, this.offsetX]
    }
  }

  isIdle(): boolean {
    return this.units.every(unit => !unit || unit.isDead || unit.statectr.currentStateType === StateType.Idle)
  }

  clear(): void {
    this.player = undefined
    this.units.length = 0
  }
}
