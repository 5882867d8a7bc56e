import type { OpenFunction } from "../../config/contract/functions"

/** A rule that counts the red dots of one or more paths. */
export interface RedRule {
  /** The paths, each with the id that is passed to `count`. */
  readonly paths: () => Iterable<readonly [path: string, id: number]>
  readonly count: (id: number) => number | boolean
  /** The function that must be unlocked, or a condition. Until then the count is 0. */
  readonly condition: OpenFunction | (() => boolean) | undefined
}

export const redRules: RedRule[] = []

/**
 * Registers how the red dot of a path is counted. `RedPointMgr` calls `count` whenever something may have changed, so
 * `count` must not change any state. The dots of the paths above show the sum. `condition` is the function that must be
 * unlocked, or a condition.
 */
export function countRed(path: string, count: () => number | boolean, condition?: RedRule["condition"]): void {
  redRules.push({ paths: () => [[path, 0]], count, condition })
}

/** Registers one red dot for each id. `ids` is read once. */
export function countReds(
  ids: () => Iterable<number>,
  pathOf: (id: number) => string,
  count: RedRule["count"],
  condition?: RedRule["condition"],
): void {
  redRules.push({ paths: () => Array.from(ids(), id => [pathOf(id), id] as const), count, condition })
}
