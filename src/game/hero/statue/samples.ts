import type { Player } from "../../../../world/Player"

export const samples = { StatueView: [], StatueDetailView: [{ exp: 0, level: 6, maxLevel: 15 }], StatueRenameView: [1] }

/** A statue with three attributes, one of them locked. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 1_000_000
  saved.level = 40
  saved.goods[9] = 2500
  player.data("statue").exp = 4500
  for (const pos of [1, 2, 3]) world.answer(player, "home.home_farm_statue_attr_lock_c2s", { tab: 1, pos })
  world.answer(player, "home.home_farm_statue_attr_lock_c2s", { tab: 1, pos: 2 })
}
