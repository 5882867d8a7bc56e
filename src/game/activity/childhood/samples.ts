import { startIfClosed } from "../../../../world/activities"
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

/** Opens the event. The wheel has been turned 24 times, and two of the rewards for that are claimed. */
export function prepare(player: Player): void {
  startIfClosed(player.world, ActivityType.Childhood, 11)
  update(player.saved.goods, { 1055: 24, 1056: 640, 1057: 8 })
  const wheel = player.edition("drawPools", ActivityType.ChildhoodTurn)
  update(wheel, { count: 24, since: 24, paid: [1, 2].map(step => ActivityType.ChildhoodTurn * 100 + step) })
}
