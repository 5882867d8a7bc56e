/*
 * Checks the fill of a ladder's line around the reached level, and the share of a zero goal.
 */
import { expect, it } from "vitest"
import { lineOf, shareOf } from "./lineOf"

// Columns: level, reached, done, expected fill. With the default point 0.7, filling starts at 0.3,
// so 0.5 gives 0.2.
it.each([
  ["at the next level, it fills once progress has passed the previous row", 5, 4, 0.5, 0.2],
  ["at the next level, it is empty until then", 5, 4, 0.2, 0],
  ["at the reached level, it continues from the mark", 4, 4, 0.2, 0.9],
  ["it is at most full", 4, 4, 1.5, 1],
  ["it is full at passed levels", 3, 4, 0, 1],
  ["it is empty at later levels", 7, 4, 0.9, 0],
])("fills the line of a ladder: %s", (_what, level, reached, done, line) => {
  expect(lineOf(level, reached, done)).toBeCloseTo(line)
})

it("returns no progress towards a goal of 0", () => {
  expect(shareOf(5, 0)).toBe(0)
})
