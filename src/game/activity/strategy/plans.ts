import type { Row } from "../../../config/Tables"

export type Plan = Row<"Strategy_activity_chapter">

const PLANS = 16

/** The chapter that comes next; one past the last when all are won. */
export function nextPlan(): number {
  return chapterDataCache.getDungeonInfoByID(PLANS).max_level || 1
}

export function clearedPlans(): number {
  return nextPlan() - 1
}

/** The next one first, then later ones, then those that are won. What opens on a later day, and all behind it, is left out. */
export function planOrder<P extends Pick<Plan, "id" | "level">>(rows: readonly P[], next: number, day: number): P[] {
  const later = rows.findIndex(({ level }) => level > day)
  const classOf = ({ id }: P) => (id === next ? 0 : id > next ? 1 : 2)
  return (later < 0 ? [...rows] : rows.slice(0, later)).sort((a, b) => classOf(a) - classOf(b) || a.id - b.id)
}
