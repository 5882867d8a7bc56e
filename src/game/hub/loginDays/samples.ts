import type { Player } from "../../../../world/Player"

export const samples = { SevenLoginView: [] }

/** A hero who has come for four days. */
export function prepare(player: Player): void {
  Object.assign(player.data("loginDays"), { days: 4, paid: [1, 2] })
}
