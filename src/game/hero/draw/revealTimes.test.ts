/*
 * Checks `revealTimes` against a fake `configGoods` whose goods ids are indices into `qualities`.
 */
import { expect, test } from "vitest"
import { revealTimes } from "./revealTimes"

const qualities = [1, 3, 4, 5, 6]
Object.assign(globalThis, { configGoods: { getDataByKey: (id: number) => ({ quality: qualities[id] }) } })

const times = (goods: number[], newGoods: number[] = []) =>
  revealTimes(
    goods.map(gtid => ({ gtid, num: 1, type: 0 })),
    Object.fromEntries(newGoods.map(gtid => [gtid, true])),
  )

test("reveals common prizes quickly, and rare ones with a pause before and after", () => {
  expect(times(Array(10).fill(0))).toEqual([0.05, 0.067, 0.084, 0.101, 0.118, 0.135, 0.152, 0.169, 0.186, 0.203])
  // Id 4 has quality 6. The last time is 14500 + 7000 + 85 = 21585, cut to the whole millisecond
  // 21580, so 2.158.
  expect(times([4, 4, 0])).toEqual([0.05, 1.45, 2.158])
  // Qualities 4 and 5 are only rare if they are new. Lower ones never are.
  expect([times([0, 3])[1], times([0, 3], [3])[1], times([0, 1], [1])[1]]).toEqual([0.067, 0.758, 0.067])
})
