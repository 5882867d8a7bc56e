/*
 * Checks `ladderOf` with boxes partly reached, not reached and all opened.
 */
import { expect, it } from "vitest"
import { ladderOf } from "./RechargeDefine"

/**
 * Listed out of order, so that the expected ids 1, 2, 3 prove the sorting.
 */
const boxes = [
  { id: 3, order: 3, limit: 6000 },
  { id: 1, order: 1, limit: 1000 },
  { id: 2, order: 2, limit: 3000 },
]

// In the first case 3500 covers the limits 1000 and 3000, which leaves 6000 - 3500 = 2500 to pay.
it.each([
  ["one of two reached boxes is opened", [1], 3500, { current: 2, canOpen: true, reached: 2, waiting: 1, gap: 2500 }],
  ["the next box isn't reached", [1], 2000, { current: 2, canOpen: false, reached: 1, waiting: 0, gap: 1000 }],
  ["all boxes are opened", [1, 2, 3], 6000, { current: undefined, canOpen: false, reached: 3, waiting: 0, gap: 0 }],
])("computes the progress on the ladder if %s", (_, opened, paid, expected) => {
  const { ladder, current, ...rest } = ladderOf(boxes, new Set(opened), paid)
  expect(ladder.map(({ id }) => id)).toEqual([1, 2, 3])
  expect({ current: current?.id, ...rest }).toEqual(expected)
})
