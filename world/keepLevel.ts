/** Part of a record whose levels became dearer. */
export interface Rescaled {
  /** 1: the experience fits the present levels. Missing in files from before. */
  scale?: 1
}

/** Converts the experience of a saved record once. */
export function rescale(record: Rescaled, convert: () => void): void {
  if (!record.scale) convert()
  record.scale = 1
}

/**
 * Returns the experience with which a hero keeps its level.
 * @param before Returns the experience at which a level started before.
 * @param now The experience at which each level starts, from level 1.
 */
export function keepLevel(exp: number, before: (level: number) => number, now: readonly number[]): number {
  const last = now.findLastIndex((_, i) => before(i + 1) <= exp)
  return Math.max(exp, now[last] ?? 0)
}
