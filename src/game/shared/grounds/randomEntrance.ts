import type { Point } from "../../../base/V2"
import { MathUtil } from "../../../core/util/MathUtil"

/** Returns a random point in the area in which players enter the guild's grounds and the wedding hall. */
export function randomEntrance(): Point {
  return { x: MathUtil.getRandomInt(-120, 120), y: MathUtil.getRandomInt(-590, 82) }
}
