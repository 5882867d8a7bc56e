import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {
  ActivitySchoolView: [],
  ActivitySchoolPopView: [],
  ActivitySchoolTaskView: [32],
  ActivitySchoolTurnView: [],
  ActivitySchoolPassView: [],
  ActivitySchoolStoreView: [29],
}

export function prepare(player: Player): void {
  if (!openEdition(player.world, 29)) startNow(player.world, 29, 11)
  Object.assign(player.saved.goods, { 1034: 24, 1035: 640 })
}
