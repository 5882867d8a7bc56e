/*
 * Fills a player's saved state with goods, a level and relic levels, and then equips three relics
 * through a request to the world. It also lists the opening arguments for the relic views.
 */
import type { Player } from "../../../../world/Player"

export const samples = { RelicMainView: [], RelicEditView: [1, 1], RelicBookView: [], RelicGetView: [1] }

/** A hero with some relics, three of them equipped. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 1_000_000
  saved.level = 40
  saved.goods[7] = 320
  player.data("relic").levels = [
    [101, 4],
    [103, 1],
    [202, 2],
    [401, 7],
    [503, 1],
    [702, 3],
  ]
  for (const id of [1, 3, 4]) world.answer(player, "relic.relic_equip_c2s", { id })
}
