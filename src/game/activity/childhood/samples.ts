import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityChildhoodView: [],
  ActivityChildhoodPopView: [],
  ActivityChildhoodTaskView: [48],
  ActivityChildhoodTurnView: [],
  ActivityChildhoodTurnTipsView: [],
  ActivityChildhoodPassView: [],
  ActivityChildhoodStoreView: [45],
}

export function prepare(player: Player): void {
  startNow(player.world, ActivityType.Childhood, 11)
  Object.assign(player.saved.goods, { 1055: 24, 1056: 640, 1057: 8 })
}
