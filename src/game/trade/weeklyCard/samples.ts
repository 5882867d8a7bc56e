import type { Player } from "../../../../world/Player"

export const samples = { WeeklyCardView: [], WeeklyCardGainInfoView: [] }

/** Starts the weekly card's event. */
export function prepare(player: Player): void {
  player.world.command(player, "event 2003 7")
}
