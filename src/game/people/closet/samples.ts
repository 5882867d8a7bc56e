import type { Player } from "../../../../world/Player"

export const samples = {
  PlayerClosetView: [],
  PlayerSkinGetView: [10, true],
  PlayerSkinLookView: [110_011, true],
  PlayerStyleView: [],
}

/** Gives the hero some items to choose from. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 3_000_000
  Object.assign(player.data("looks"), { owned: { 8: 1, 9: 1, 10: 1, 2: 1 }, worn: { 1: 8, 2: 10 } })
  for (const line of ["title 1", "title 2 200000", "frame 2", "bubble 2 5000"]) player.world.command(player, line)
}
