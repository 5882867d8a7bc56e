import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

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
  if (!openEdition(player.world, 70)) startNow(player.world, 70, 7)
  player.world.command(player, "shaft 3")
}
