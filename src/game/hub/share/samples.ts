import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = { ShareView: [], ShareActView: [] }

/** The moon festival has rewards of its own. */
export function prepare(player: Player): void {
  startNow(player.world, 34, 11)
}
