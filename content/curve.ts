/**
 * Returns the strength at a level, relative to level 1. Equipment gets 5 % stronger per level. Monsters have the
 * strength of the level at which players are expected to meet them.
 */
export const growth = (level: number) => 1.05 ** (level - 1)

/** Returns the combat power needed to defeat monsters of a strength. Skills help more than their power shows. */
export const powerAgainst = (strength: number) => tidy(134 * strength ** 0.84)

/** Returns the number of pieces that a level of a pet or a skill costs. One piece unlocks it. */
export const piecesFor = (level: number) => (level === 1 ? 1 : 2 + Math.floor(level ** 1.4))

/** Rounds a number to two or three significant digits. */
export function tidy(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(value || 1)) - 2)
  return Math.round(value / step) * step
}

/** Returns one row for each level from 1. */
export function levels<T>(count: number, row: (level: number) => T): T[] {
  return Array.from({ length: count }, (_, i) => row(i + 1))
}
