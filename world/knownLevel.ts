/** Returns the highest level up to a saved one that the tables still have. 0: none. */
export function knownLevel(saved: number, isKnown: (level: number) => unknown): number {
  let level = saved
  while (level > 0 && !isKnown(level)) level--
  return level
}
