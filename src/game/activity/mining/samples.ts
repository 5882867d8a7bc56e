import { ROUND_EXPERIENCE } from "../../../../content/mining/rules"
import { startIfClosed } from "../../../../world/activities"
import { addPassExperience } from "../../../../world/features/pass"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"
import { MINING_PASS } from "../../../config/contract/tracks"

/** The rounds of level 1, and three of level 2. */
const CLEARED = 8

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
  addPassExperience(player, MINING_PASS, CLEARED * ROUND_EXPERIENCE)
}
