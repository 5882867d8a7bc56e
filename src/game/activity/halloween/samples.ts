import type { Player } from "../../../../world/Player"

export const samples = {
  ActivityHalloweenGameMainView: [],
  ActivityHalloweenGamePlayView: [2],
  ActivityHalloweenGameResultView: [{ result: 1, step: 12, star: 3 }],
}

/** The fourth day, with two chapters won. */
export function prepare(player: Player): void {
  player.world.command(player, "event 52 7")
  player.world.command(player, "beads 4")
}
