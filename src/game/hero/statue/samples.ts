import type { Player } from "../../../../world/Player"

export const samples = { StatueView: [], StatueDetailView: [{ exp: 0, level: 6, maxLevel: 15 }], StatueRenameView: [1] }

/** Draws three different attributes for a side of the statue. */
export function carve(player: Player, tab: number): void {
  const { lines } = player.data("statue")
  do {
    lines[tab] = []
    for (const pos of [1, 2, 3]) player.world.answer(player, "home.home_farm_statue_attr_lock_c2s", { tab, pos })
  } while (new Set(lines[tab].map(({ attr_id }) => attr_id)).size < 3)
}

/** A statue with three attributes, one of them locked. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 1_000_000
  saved.level = 40
  saved.goods[9] = 2500
  player.data("statue").exp = 4500
  carve(player, 1)
  world.answer(player, "home.home_farm_statue_attr_lock_c2s", { tab: 1, pos: 2 })
}
