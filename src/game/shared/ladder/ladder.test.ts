import { expect, it } from "vitest"
import { lineOf, shareOf } from "./lineOf"

it.each([
  ["below the level, the way starts at the last mark", 5, 4, 0.5, 0.2],
  ["short of the row it is empty", 5, 4, 0.2, 0],
  ["at the level it passes the mark", 4, 4, 0.2, 0.9],
  ["it never overflows", 4, 4, 1.5, 1],
  ["behind the player it is full", 3, 4, 0, 1],
  ["far ahead it is empty", 7, 4, 0.9, 0],
])("fills the line of a ladder: %s", (_what, level, reached, done, line) => {
  expect(lineOf(level, reached, done)).toBeCloseTo(line)
})

it("counts no share of nothing", () => {
  expect(shareOf(5, 0)).toBe(0)
})
