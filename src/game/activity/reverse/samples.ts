import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityReverseView: [],
  ActivityReverseDungeonView: [],
  ActivityReverseBossInfoView: [1, 1],
  ActivityReverseMonsterView: [],
  ActivityReverseMonsterInfoView: [1, 2],
  ActivityReverseQueueView: [1],
  ActivityReverseRewardView: [],
  ActivityReverseGiftView: [],
  ActivityReverseSupplyView: [],
  ActivityReverseDungeonResultView: [{ update_info: { k: 1, v: 2 }, update_star: { k: 1, v: 2 } }],
}

/** Starts the event's fifth day, with a star in its chapter, the earlier ones won, and three monsters in the line-up. */
export function prepare(player: Player): void {
  const { world } = player
  startIfClosed(world, ActivityType.Reverse, 7)
  world.command(player, "beasts 5")
  const campaign = player.edition("reverse", ActivityType.Reverse)
  campaign.stars[5] = 1
  campaign.line.layouts[1] = { 1: 1, 2: 2, 3: 6 }
}
