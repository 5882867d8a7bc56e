/**
 * How the sample game grows: every level makes a hero's equipment, and with it the hero, a twentieth stronger. Monsters
 * follow the level at which players are expected to meet them.
 */
export const growth = (level: number) => 1.05 ** (level - 1)

/** The power of heroes who win against a strength. Skills count for more in fights than in power, the more the better. */
export const powerAgainst = (strength: number) => tidy(134 * strength ** 0.84)

/** A number with two or three telling digits, so that tables and texts stay easy to read. */
export function tidy(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(value || 1)) - 2)
  return Math.round(value / step) * step
}

/** The levels of one thing after the other, from 1. */
export function levels<T>(count: number, row: (level: number) => T): T[] {
  return Array.from({ length: count }, (_, i) => row(i + 1))
}
