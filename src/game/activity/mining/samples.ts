import { openEdition, startNow } from "../../../../world/activities"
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

/** The third day of the event, with a level behind and one begun. */
export function prepare(player: Player): void {
  if (!openEdition(player.world, ActivityType.Mining)) startNow(player.world, ActivityType.Mining, 7)
  player.world.command(player, "shaft 3")
}
