import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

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
  startNow(player.world, 45, 11)
  Object.assign(player.saved.goods, { 1055: 24, 1056: 640, 1057: 8 })
}
