import type { Player } from "../../../../world/Player"

export const samples = {
  ActivitySevenGameMainView: () => {
    ISN("ActivitySevenDataCache").setOpenGuide()
    return []
  },
  ActivitySevenShotView: [3],
  ActivitySevenShotGuideView: [],
  ActivitySevenShotSwitchView: [1],
  ActivitySevenGameResultView: [{ result: 1, step: 4, star: 2 }],
}

/** The fourth day, with two chapters won. */
export function prepare(player: Player): void {
  player.world.command(player, "event 73 7")
  player.world.command(player, "slingshot 4")
}
