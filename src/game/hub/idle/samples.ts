import type { Player } from "../../../../world/Player"

export const samples = { IdleRewardView: [1] }

/** Gives the hero idle rewards for 5.5 hours. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 1_000_000
  player.data("mainChapter").part = 60
  player.data("idle").seconds = [0, 19_800]
}
