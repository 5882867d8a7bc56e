import type { Player } from "../../../../world/Player"

export const samples = { ScienceView: [] }

/** A hero with about half of the research tree. */
export function prepare(player: Player): void {
  const { saved } = player
  saved.goods[3] = 1_000_000
  saved.level = 40
  saved.goods[1007] = 240
  player.data("science").levels = { 1001: 5, 1002: 6, 1003: 3, 1004: 4, 1005: 4, 1007: 1 }
}
