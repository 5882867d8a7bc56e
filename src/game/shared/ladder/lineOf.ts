import { FixMath } from "../../../base/FixMath"

/** Returns the progress towards a goal, where 1 is reached. 0 if the goal is 0. */
export function shareOf(done: number, goal: number): number {
  return goal ? done / goal : 0
}

/**
 * Returns how full the line beside a level is, from 0 to 1. Each level's mark lies at `point` of its row, and the line
 * to the next level starts there. `done` is the progress from the level `reached` to the next, from 0 to 1. The next
 * row's line begins to fill at the progress `from`.
 */
export function lineOf(level: number, reached: number, done: number, point = 0.7, from = 1 - point): number {
  if (reached > level) return 1
  if (reached === level) return FixMath.clamp01(point + done)
  return reached === level - 1 ? FixMath.clamp01(done - from) : 0
}
