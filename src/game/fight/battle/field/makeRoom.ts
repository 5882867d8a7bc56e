import type { Unit } from "../../../../battle/unit/Unit"
import type { DrawnUnit } from "./DrawnUnit"

/** Least vertical distance between two units. */
const ROOM = 38
/** Least horizontal distance between opponents. */
const REACH = 100
/** Additional horizontal distance for each opponent who rides, for the mount's head. */
const NECK = 70
/** Speed at which units move apart, as a share of the distance per second. */
const PART = 12
/** Speed at which units return, as a share of the distance per second. */
const RETURN = 3

/**
 * Moves overlapping units apart until they can be distinguished. This changes only their drawn positions. `spread`:
 * factor between heights in the rules and on the screen.
 */
export function makeRoom(units: readonly Unit[], spread: number, dt: number): void {
  const back = Math.max(1 - RETURN * dt, 0)
  const part = Math.min(PART * dt, 1) / 2
  for (let i = 0; i < units.length; i++) {
    const one = units[i]!
    const model = standing(one)
    if (!model) continue
    const { aside } = model
    aside.multiplyScalar(back)
    for (let j = 0; j < i; j++) {
      const other = units[j]!
      const areOpponents = one.direction !== other.direction
      const necks = areOpponents ? neckOf(one) + neckOf(other) : 0
      const near = 1 - Math.abs(one.position.x - other.position.x) / (one.radiusSize + other.radiusSize + necks)
      const beside = near > 0 && standing(other)?.aside
      if (!beside) continue
      const rise = (one.position.y - other.position.y) * spread + aside.y - beside.y
      if (Math.abs(rise) >= ROOM) continue
      const up = (rise < 0 ? -1 : 1) * (ROOM - Math.abs(rise)) * near * part
      aside.y += up
      beside.y -= up
      if (!areOpponents) continue
      // Opponents also move apart horizontally.
      const way = (one.position.x + aside.x - other.position.x - beside.x) * one.direction
      const apart = Math.max(REACH + necks + way, 0) * near * part * one.direction
      aside.x -= apart
      beside.x += apart
    }
  }
}

function neckOf({ modelObj }: Unit): number {
  return modelObj?.mount ? NECK : 0
}

function standing({ isDead, modelObj }: Unit): DrawnUnit | undefined {
  return isDead || !modelObj?.visible ? undefined : (modelObj as DrawnUnit)
}
