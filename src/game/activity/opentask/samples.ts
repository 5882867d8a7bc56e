import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = { ActivityOpenTaskView: [] }

export function prepare(player: Player): void {
  startNow(player.world, 1, 10)
  player.saved.level = 16
}
