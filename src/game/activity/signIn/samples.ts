/*
 * Sets up the frog event for a sample player, starting it if it is closed.
 */
import { editionsOf, startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { DAY } from "../../../base/seconds"
import { ActivityType } from "../../../config/contract/activities"

export const samples = { ActivityFrogLoginView: [] }

/** The fourth of ten days, with two claimed rewards. */
export function prepare(player: Player): void {
  const { world } = player
  startIfClosed(world, ActivityType.FrogLogin, 7)
  const edition = editionsOf(world)[ActivityType.FrogLogin]!
  // Three days that have passed and seven that are left make up the ten days of the event.
  edition.show = edition.end = world.seconds() + 7 * DAY
  player.data("signIn")[ActivityType.FrogLogin] = { round: 1, days: 3, last: 0, claimed: [11901, 11902] }
}
