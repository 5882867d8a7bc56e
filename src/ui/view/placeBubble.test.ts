/*
 * Compares the whole result of placeBubble for a bubble that fits and for one past either side
 * edge.
 */
import { expect, it } from "vitest"
import { placeBubble } from "./placeBubble"

const anchor = { width: 80, height: 100 }
const bubble = { width: 400, height: 200 }

// At the right edge, 210 + 200 - 360 = 50, so x is 210 - (50 - 12) - 24 = 148.
it.each([
  ["fits, in the upper half", { x: 100, y: 200 }, { x: 76, y: 26, turnX: true, turnY: false }],
  ["would pass the right edge by 50", { x: 210, y: 200 }, { x: 148, y: 26, turnX: true, turnY: false }],
  ["would pass the left edge by 50", { x: -210, y: -200 }, { x: -172, y: -62, turnX: false, turnY: true }],
])("a bubble that %s", (_, at, place) => {
  expect(placeBubble(at, anchor, bubble)).toEqual(place)
})
