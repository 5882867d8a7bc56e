import type { Player } from "../../../../world/Player"

export const samples = {
  ActivitySakuraGameMainView: () => {
    // No longer new to it.
    ISN("ActivitySakuraDataCache").setSeen()
    return []
  },
  ActivitySakuraGameView: () => {
    ISN("ActivitySakuraDataCache").curLevelId = 4
    return []
  },
  ActivitySakuraGameConfirmView: [2],
  ActivitySakuraGameGuideView: [],
  ActivitySakuraGameResultView: [],
}

/** The fourth day, with two puzzles solved. */
export function prepare(player: Player): void {
  player.world.command(player, "event 5004 7")
  player.world.command(player, "lamps 4")
}
