/*
 * Supplies the arguments for opening each school view, and a player for whom the event runs.
 */
import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivitySchoolView: [],
  ActivitySchoolPopView: [],
  ActivitySchoolTaskView: [ActivityType.SchoolTask],
  ActivitySchoolTurnView: [],
  ActivitySchoolPassView: [],
  ActivitySchoolStoreView: [ActivityType.School],
}

export function prepare(player: Player): void {
  startIfClosed(player.world, ActivityType.School, 11)
  // By `SchoolGoods`, 24 tickets and 640 coins.
  update(player.saved.goods, { 1034: 24, 1035: 640 })
}
