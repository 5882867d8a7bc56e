import type { World } from "../World"
import { firstMoments } from "./firstMoments"
import type { Moments } from "./moments"

/** Returns the saved data of the moments service. A new world begins with posts of bots. */
export function momentsIn(world: World): Moments {
  return world.store.shared("moments", () => firstMoments(world))
}
