export const SEGMENTS = 12
const SEGMENT_ANGLE = 360 / SEGMENTS

/**
 * Returns the angle at which the wheel stops, in degrees: two full turns, then a random position within the winning
 * segment, at least one degree from its borders. `index` counts from 1, `random` is from 0 to below 1.
 */
export function finalAngle(index: number, random: number): number {
  return 720 + SEGMENT_ANGLE * (index - 1) + Math.floor(random * (SEGMENT_ANGLE - 1)) - (SEGMENT_ANGLE / 2 - 1)
}
