/*
 * Pins exact draws of FixRandom, so that a changed formula, rounding step or order of operations
 * shows up as different numbers.
 */
import { expect, test } from "vitest"
import { FixRandom } from "./FixRandom"

const draw = (random: FixRandom, count: number, min: number, max: number) =>
  Array.from({ length: count }, () => random.randomInt(min, max))

// Seed 9 gives the state 9301 * 9 + 49297 = 133006, and 133006 / 233280 rounds to 0.5702, hence
// 5702.
test.each([
  [9, 0, 10000, [5702, 2326, 7065, 6740, 3357]],
  [12345, 0, 10000, [4132, 139, 3520, 2207, 2651]],
  ["12345", 0, 10000, [4132, 139]],
  [0, 0, 10000, [2113, 7094, 5468]],
  [1700000000000, 0, 10000, [398, 8479, 3254]],
  [9, -50, 50, [7, -27, 20, 17, -17]],
])("seed %s draws from %i to %i", (seed, min, max, numbers) => {
  expect(draw(new FixRandom(seed), numbers.length, min, max)).toEqual(numbers)
})

test("both recurrences share one state", () => {
  const random = new FixRandom()
  // 13 * 9 + 147 = 264 leaves the state 8, and 8 / 256 rounds to 0.0313.
  expect(random.getRand()).toBe(0.0313)
  expect(random.seed).toBe(8)
  const values = new FixRandom(9)
  expect([values.random(), values.random(5), values.random(2, 4)]).toEqual([0.0313, 4.9025, 2.6406])
  expect(values.random(3, 0)).toBe(0)
})

test("a draw from equal limits doesn't change the state", () => {
  const random = new FixRandom(9)
  expect(random.randomInt(5, 5)).toBe(5)
  expect(random.randomInt(0, 10000)).toBe(5702)
})

// A state of 233279 gives a quotient that rounds to 1, so the draw would be 3 without the cap at
// max − 1.
test("the highest states give results below the upper limit", () => {
  const random = new FixRandom()
  for (let seed = 0; seed < 233280; seed += 7) {
    random.seed = seed
    const value = random.randomInt(0, 3)
    expect(value >= 0 && value < 3).toBe(true)
  }
})

test("indexes are drawn in proportion to their weights", () => {
  const random = new FixRandom(9)
  // The draws 5702, 2326, 7065, 6740 and 3357 are compared with the running sums 5000, 7000 and
  // 10000.
  expect([1, 2, 3, 4, 5].map(() => random.getWeightRandIndex([5000, 2000, 3000], 10000))).toEqual([1, 0, 2, 1, 0])
  expect(random.getWeightRandIndex([0, 0], 10)).toBe(2)
})
