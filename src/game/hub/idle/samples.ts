import type { Player } from "../../../../world/Player"

export const samples = { IdleRewardView: [1] }

/** A hero who has travelled for five hours and a half. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 1_000_000
  player.data("mainChapter").part = 60
  player.data("idle").seconds = [0, 19_800]
}
