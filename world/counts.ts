import type { TaskKind } from "../content/tasks/kinds"
import type { Player } from "./Player"

/** How much of what a condition names the player has done or has; nothing when no feature counts it yet. */
export function countOf(player: Player, [kind = 0, which = 0]: readonly number[]): number | undefined {
  for (const { counts } of player.world.features) {
    const count = counts?.[kind as TaskKind]
    if (count) return count(player, which)
  }
  return undefined
}
