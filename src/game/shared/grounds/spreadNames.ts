import { SceneRole } from "./SceneRole"
import type { SceneUnit } from "./SceneUnit"

/** Moves names up that would overlap others. `units` are sorted from back to front. Names in front stay in place. */
export function spreadNames(units: readonly SceneUnit[], dt: number): void {
  for (let i = units.length - 1; i >= 0; i--) {
    const role = units[i]
    if (!(role instanceof SceneRole) || !role.nameRoom.width) continue
    role.nameLift = 0
    for (let j = i + 1; j < units.length; j++) {
      const other = units[j]
      if (!(other instanceof SceneRole) || !meet(role, other)) continue
      role.nameLift = heightOf(other) + other.nameRoom.height - role.nameHeight
      // At its new height the name may overlap one that was already checked.
      j = i
    }
    role.raiseName(dt)
  }
}

const heightOf = ({ nameHeight, nameLift }: SceneRole) => nameHeight + nameLift

function meet(role: SceneRole, other: SceneRole): boolean {
  if (!other.nameRoom.width) return false
  const beside = Math.abs(role.position.x - other.position.x)
  const above = heightOf(role) - heightOf(other)
  // A lifted name touches the name below it.
  const room = above > 0 ? other.nameRoom.height - 0.01 : role.nameRoom.height
  return beside < (role.nameRoom.width + other.nameRoom.width) / 2 && Math.abs(above) < room
}
