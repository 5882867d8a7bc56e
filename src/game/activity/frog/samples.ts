import type { Player } from "../../../../world/Player"

export const samples = {
  ActivityFlappyFrogView: () => {
    ISN("ActivityFrogDataCache").isFirstVisit("flappyfrog")
    return []
  },
  ActivityFlappyFrogGameView: [],
  ActivityFlappyFrogGameResultView: [23],
  ActivityFrogGameGuideView: [1],
}

export function prepare(player: Player): void {
  for (const type of [113, 118]) player.world.command(player, `event ${type} 7`)
  player.world.answer(player, "act.act_frog_bird_result_c2s", { score: 17 })
}
