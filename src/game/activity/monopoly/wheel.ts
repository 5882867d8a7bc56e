export const PARTS = 12
const PART = 360 / PARTS

/** Two whole turns, then on to the winning part, counted from 1, and never onto its edge. `chance` is below 1. */
export function restingAngle(index: number, chance: number): number {
  return 720 + PART * (index - 1) + Math.floor(chance * (PART - 1)) - (PART / 2 - 1)
}
