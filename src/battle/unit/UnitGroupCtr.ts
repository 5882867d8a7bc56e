import { V2 } from "../../base/V2"
import { StateType } from "../enums"
import type { PlayerData } from "../runner/BattleData"
import { TargetUnit } from "../skill/TargetUnit"
import type { Unit } from "./Unit"

/** Positions of the formation, relative to the side's base, by `idleIndex`. */
const SLOTS: readonly (readonly [x: number, y: number])[] = [
  [220, 0],
  [210, -60],
  [240, 60],
  [140, 0],
  [130, -60],
  [160, 60],
]

/** The units of one side of a fight. In team fights each player has a group, with the pets. */
export class UnitGroupCtr {
  playerData?: PlayerData
  units: Unit[] = []
  player?: Unit
  /** Offset of the whole formation. It keeps the players of a team apart. */
  offsetY = 0
  offsetX = 0
  /** 0: the side stands left and faces right. 1: it is mirrored. */
  type = 0

  /** Sends every unit to its position in the formation, or puts it there at once. `x` is the side's base. */
  positionSelected(x: number, teleport = false, keepPlayer = false): void {
    if (!this.player) return
    for (const unit of this.units) {
      if (keepPlayer && unit === this.player) continue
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
      // Here `offsetX` is a position on the map, not relative to `x`.
      unit.movectr.limitRangle = this.type === 0 ? [this.offsetX, point.x] : [point.x, this.offsetX]
    }
  }

  isIdle(): boolean {
    return this.units.every(unit => unit.isDead || unit.statectr.currentStateType === StateType.Idle)
  }

  clear(): void {
    this.player = undefined
    this.units.length = 0
  }
}
