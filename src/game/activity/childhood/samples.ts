import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityChildhoodView: [],
  ActivityChildhoodPopView: [],
  ActivityChildhoodTaskView: [ActivityType.ChildhoodTask],
  ActivityChildhoodTurnView: [],
  // The sample game's toy wheel has no choice.
  ActivityChildhoodTurnTipsView: () => {
    const prize = configMount_draw.rows.find(({ type }) => type === 46)!
    const reward_replace = [29175, 1055, 1056].map((gtid, i) => [i + 1, [gtid, [1, 30, 200][i]]])
    for (const [key, value] of Object.entries({ quality: 4, reward_replace }))
      Object.defineProperty(prize, key, { value, configurable: true })
    return []
  },
  ActivityChildhoodPassView: [],
  ActivityChildhoodStoreView: [ActivityType.Childhood],
}

export function prepare(player: Player): void {
  startNow(player.world, ActivityType.Childhood, 11)
  update(player.saved.goods, { 1055: 24, 1056: 640, 1057: 8 })
}
