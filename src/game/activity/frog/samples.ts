import type { Player } from "../../../../world/Player"

export const samples = {
  ActivityFlappyFrogView: () => {
    ISN("ActivityFrogDataCache").isFirstVisit("flappyfrog")
    return []
  },
  ActivityFlappyFrogGameView: [],
  ActivityFlappyFrogGameResultView: [23],
  ActivityFrogGameGuideView: [1],
  ActivityFrogGameMainView: () => {
    ISN("ActivityFrogDataCache").isFirstVisit("froggame")
    return []
  },
  ActivityFrogGameView: [],
  ActivityFrogGameHammerView: [],
  ActivityFrogGameConfirmView: [],
  ActivityFrogGameMaskView: [1],
  ActivityFrogGameResultView: () => {
    const run = { level: 1, isWon: true, score: 31, hearts: 4, kills: [9, 4, 3, 1, 0], skills: 1 }
    ISN("ActivityFrogDataCache").lastRun = run
    return []
  },
}

export function prepare(player: Player): void {
  for (const type of [113, 118]) player.world.command(player, `event ${type} 7`)
  player.world.answer(player, "act.act_frog_bird_result_c2s", { score: 17 })
}
