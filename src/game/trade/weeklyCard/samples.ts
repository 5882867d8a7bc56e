import type { Player } from "../../../../world/Player"

export const samples = { WeeklyCardView: [], WeeklyCardGainInfoView: [] }

/** A week in which the card is sold. */
export function prepare(player: Player): void {
  player.world.command(player, "event 2003 7")
}
