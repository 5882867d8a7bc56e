const FIRST_BOUND = 6
const QUALITIES = 9

/** Chances of a quality at the current and the next level, in units of 0.001 %. */
export type Chance = readonly [quality: number, now: number, next?: number]

/** Returns the first six qualities, or all up to the one above the best quality of the next level. */
export function chancesAt(level: number, isTop: boolean): Chance[] {
  const current = configStatue_level.getDataByKey(level)?.pro_quality ?? []
  if (isTop) return current.map(([quality, weight]) => [quality, weight])
  const next = configStatue_level.getDataByKey(level + 1)?.pro_quality ?? []
  const rows: Chance[] = []
  let bound = FIRST_BOUND
  for (let i = 0; i < QUALITIES; i++) {
    const [quality = i + 1, now = 0] = current[i] ?? []
    const [nextQuality = i + 1, then = 0] = next[i] ?? []
    if (nextQuality > bound && !then) break
    if (nextQuality >= bound && then) bound++
    rows.push([quality, now, then])
  }
  return rows
}
