/*
 * Sets up a test of the activity's view, which opens without arguments, by starting the activity
 * and raising the player's level.
 */
import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = { ActivityOpenTaskView: [] }

export function prepare(player: Player): void {
  startNow(player.world, ActivityType.OpenTask, 10)
  player.saved.level = 16
}
