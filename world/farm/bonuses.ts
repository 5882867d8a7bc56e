import type { Player } from "../Player"

/** Returns the farm's level by its experience. */
export function farmLevel(player: Player): number {
  const { exp } = player.data("farm")
  return player.world.tables.Farm_level.rows.findLast(({ expend }) => expend <= exp)!.level
}

/** Returns the sum of an attribute over the farm's level and its buildings. */
export function farmBonus(player: Player, attribute: number): number {
  const { Farm_level, Farm_buildings } = player.world.tables
  const built = Object.entries(player.data("farm").buildings).flatMap(([id, { level }]) => {
    const row = Farm_buildings.getDataByKeys("id", +id, "level", level)
    return row ? [...row.effect, ...row.pvp_effect] : []
  })
  // Effects of levels are stored in percent, those of buildings in hundredths of a percent.
  const byLevel = (Farm_level.getDataByKey(farmLevel(player))?.effect ?? []).map(([id, percent]) => [id, 100 * percent])
  const all = [...byLevel, ...built]
  return all.reduce((sum, [id, amount]) => sum + (id === attribute ? amount : 0), 0)
}
