import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivitySchoolView: [],
  ActivitySchoolPopView: [],
  ActivitySchoolTaskView: [32],
  ActivitySchoolTurnView: [],
  ActivitySchoolPassView: [],
  ActivitySchoolStoreView: [29],
}

export function prepare(player: Player): void {
  if (!openEdition(player.world, ActivityType.School)) startNow(player.world, ActivityType.School, 11)
  update(player.saved.goods, { 1034: 24, 1035: 640 })
}
