import { SceneRole } from "./SceneRole"
import type { SceneUnit } from "./SceneUnit"

/** Names that would lie on each other stand above each other. `units` go from the back to the front, who keep their place. */
export function spreadNames(units: readonly SceneUnit[], dt: number): void {
  for (let i = units.length - 1; i >= 0; i--) {
    const role = units[i]
    if (!(role instanceof SceneRole) || !role.nameRoom.width) continue
    role.nameLift = 0
    for (let j = i + 1; j < units.length; j++) {
      const other = units[j]
      if (!(other instanceof SceneRole) || !meet(role, other)) continue
      role.nameLift = heightOf(other) + other.nameRoom.height - role.nameHeight
      // It may be in the way of somebody who was passed already.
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
  // What was lifted rests on the other.
  const room = above > 0 ? other.nameRoom.height - 0.01 : role.nameRoom.height
  return beside < (role.nameRoom.width + other.nameRoom.width) / 2 && Math.abs(above) < room
}
