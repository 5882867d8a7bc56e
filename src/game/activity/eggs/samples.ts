import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityFrogEggView: [],
  ActivityFrogEggSelectView: [ActivityType.FrogEgg],
  ActivityFrogEggTipsView: [ActivityType.FrogEgg],
}

/**
 * Puts the player on a floor on which all eggs can be broken at once. Three are broken already, and the spoons don't
 * suffice for the others.
 */
export function prepare(player: Player): void {
  const { world } = player
  startIfClosed(world, ActivityType.FrogEgg, 11)
  update(player.saved.goods, { 1148: 12 })
  world.answer(player, "act.act_break_gold_egg_info_c2s", { act_type: ActivityType.FrogEgg })
  update(player.data("eggs")[ActivityType.FrogEgg]!, {
    floor: 17,
    total: 64,
    paid: [1, 2, 3].map(step => ActivityType.FrogEgg * 100 + step),
    choice: 1149,
    best: 16,
    open: { 2: [1150, 3], 7: [1001, 5], 12: [1001, 5] },
  })
}
