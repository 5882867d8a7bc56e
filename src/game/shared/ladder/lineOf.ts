import { FixMath } from "../../../base/FixMath"

/** How far a player has come towards a goal; 0 where there is none. */
export function shareOf(done: number, goal: number): number {
  return goal ? done / goal : 0
}

/**
 * How full the line is beside one level. The level's mark lies at `point` of its row, so the way to the next begins there:
 * `done` is the share of it that is behind the player.
 */
export function lineOf(level: number, reached: number, done: number, point = 0.7): number {
  if (reached > level) return 1
  if (reached === level) return FixMath.clamp01(point + done)
  return reached === level - 1 ? FixMath.clamp01(done - (1 - point)) : 0
}
