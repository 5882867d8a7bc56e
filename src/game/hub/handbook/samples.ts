import type { Player } from "../../../../world/Player"

export const samples = {
  AchievementView: () => void uiMgr.openView("TaskAchievementView", 2),
}

/** Gives the hero all parts of the entries at different levels, and collects the first entry. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 1_000_000
  const entries = player.world.tables.Illustrated.rows.filter(({ level }) => !level)
  for (const { condition } of entries)
    for (const [kind, id] of condition) player.data(kind === 2 ? "pet" : "skill").levels[id] ??= (id % 3) * 2 + 1
  player.data("collection")[1] = 1
}
