import type { TaskKind } from "../content/tasks/kinds"
import type { Count } from "./Feature"
import type { Player } from "./Player"

/** Returns a player's progress in the task of a condition, or undefined if no feature counts it. */
export function countOf(player: Player, [kind = 0, which = 0]: readonly number[]): number | undefined {
  return player.world.counts[kind]?.(player, which)
}

/**
 * Counts an action for the player's tasks. The feature must list its kind in `countedTasks`. `which` is the id that
 * some tasks of the kind name.
 */
export function countTask(player: Player, kind: TaskKind, times = 1, which = 0): void {
  const { deeds } = player.data("task")
  for (const key of new Set([kind, keyOf(kind, which)])) deeds[key] = (deeds[key] ?? 0) + times
}

/** Returns functions that read the counts of `countTask`. */
export function taskCountsOf(kinds: readonly TaskKind[]): Partial<Record<TaskKind, Count>> {
  return Object.fromEntries(
    kinds.map(kind => [kind, (player: Player, which: number) => player.data("task").deeds[keyOf(kind, which)] ?? 0]),
  )
}

function keyOf(kind: TaskKind, which: number): string | number {
  return which ? `${kind}/${which}` : kind
}
