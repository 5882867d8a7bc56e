import type { TaskKind } from "../content/tasks/kinds"
import type { Count } from "./Feature"
import type { Player } from "./Player"

/** How much of what a condition names the player has done or has; nothing when no feature counts it yet. */
export function countOf(player: Player, [kind = 0, which = 0]: readonly number[]): number | undefined {
  return player.world.counts[kind]?.(player, which)
}

/** The player has done what tasks may ask for. `which` says it more exactly, where tasks do; the feature has it in `deeds`. */
export function countTask(player: Player, kind: TaskKind, times = 1, which = 0): void {
  const { deeds } = player.data("task")
  for (const key of new Set([kind, keyOf(kind, which)])) deeds[key] = (deeds[key] ?? 0) + times
}

/** Counts what `did` has told. */
export function taskCountsOf(kinds: readonly TaskKind[]): Partial<Record<TaskKind, Count>> {
  return Object.fromEntries(
    kinds.map(kind => [kind, (player: Player, which: number) => player.data("task").deeds[keyOf(kind, which)] ?? 0]),
  )
}

function keyOf(kind: TaskKind, which: number): string | number {
  return which ? `${kind}/${which}` : kind
}
