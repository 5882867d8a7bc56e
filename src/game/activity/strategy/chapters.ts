import type { Row } from "../../../config/Tables"

export type StrategyChapter = Row<"Strategy_activity_chapter">

/** The dungeon with the event's chapters. */
const DUNGEON = 16

/** The id of the next chapter. After the last one it is the number of chapters plus 1. */
export function nextChapter(): number {
  return chapterDataCache.getDungeonInfoByID(DUNGEON).max_level || 1
}

export function clearedChapters(): number {
  return nextChapter() - 1
}

/**
 * Sorts the next chapter first, then later ones, then won ones. Leaves out the first chapter that opens on a later day
 * than `day`, and all after it.
 */
export function sortChapters<P extends Pick<StrategyChapter, "id" | "level">>(
  rows: readonly P[],
  next: number,
  day: number,
): P[] {
  const later = rows.findIndex(({ level }) => level > day)
  const classOf = ({ id }: P) => (id === next ? 0 : id > next ? 1 : 2)
  return (later < 0 ? [...rows] : rows.slice(0, later)).sort((a, b) => classOf(a) - classOf(b) || a.id - b.id)
}
