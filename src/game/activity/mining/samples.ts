import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityMiningView: () => {
    ISN("ActivityMiningDataCache").setOpenGuide()
    return []
  },
  ActivityMiningGameView: [2],
  ActivityMiningGuideView: [],
  ActivityMiningPassView: [],
}

/** Day 2 of the event, with level 1 finished and level 2 in progress. */
export function prepare(player: Player): void {
  startIfClosed(player.world, ActivityType.Mining, 7)
  player.world.command(player, "shaft 2")
}
