import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = { ActivityFrogLoginView: [] }

/** The fourth day, with two claimed rewards. */
export function prepare(player: Player): void {
  startIfClosed(player.world, ActivityType.FrogLogin, 10)
  player.data("signIn")[ActivityType.FrogLogin] = { round: 1, days: 3, last: 0, claimed: [11901, 11902] }
}
