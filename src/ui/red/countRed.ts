import type { OpenFunction } from "../view/OpenFunction"

/** How the red dots of some paths are counted. */
export interface RedRule {
  /** Each path, and the id by which it is counted. */
  readonly paths: () => Iterable<readonly [path: string, id: number]>
  readonly count: (id: number) => number | boolean
  /** Whether a player can get there: the function that has to be open, or a question. Behind a closed door nothing counts. */
  readonly door: OpenFunction | (() => boolean) | undefined
}

export const redRules: RedRule[] = []

/**
 * Enters how the dot of a path is counted. That is all a feature has to do: `RedPointMgr` counts anew whenever something may
 * have changed. Counting only looks; what the player has seen is kept elsewhere and read here. Paths above show the sum.
 */
export function countRed(path: string, count: () => number | boolean, door?: RedRule["door"]): void {
  redRules.push({ paths: () => [[path, 0]], count, door })
}

/** Enters how the dots of several things are counted, each by its id. The list of them never changes. */
export function countReds(
  ids: () => Iterable<number>,
  pathOf: (id: number) => string,
  count: RedRule["count"],
  door?: RedRule["door"],
): void {
  redRules.push({ paths: () => Array.from(ids(), id => [pathOf(id), id] as const), count, door })
}
