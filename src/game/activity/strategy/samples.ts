import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {
  ActivityStrategyView: [],
  ActivityStrategyPopView: [],
  ActivityStrategyDungeonView: [],
  ActivityStrategyMilestoneView: [],
  ActivityStrategyTimeRewardView: [],
  ActivityStrategyPayView: [],
  ActivityStrategyRewardView: [
    {
      reward_list: [
        { gtid: 2, num: 25 },
        { gtid: 1038, num: 24 },
        { gtid: 1039, num: 10 },
      ],
    },
  ],
  ActivityStrategyConfirmView: () => [{ desc1: GetLanguage(999000607), goodsId: 1038, num: 60, cb() {} }],
}

/** The third day, with the plans of the first two won. */
export function prepare(player: Player): void {
  const { world } = player
  if (!openEdition(world, 40)) startNow(world, 40, 7)
  world.command(player, "plans 3")
}
