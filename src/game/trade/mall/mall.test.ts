/*
 * Tests two things in `MallDataCache`: total prices with and without price steps, and how a new
 * message replaces a store's purchase counts.
 */
import { expect, it } from "vitest"
import { setUp } from "../../../core/setUp"
import { MallDataCache } from "./MallDataCache"
import { MallEventDefine } from "./MallDefine"

setUp()
const rows: Record<number, { type: number; price: number[]; add_price: number[] }> = {
  1: { type: 4, price: [2, 100], add_price: [] },
  2: { type: 4, price: [2, 100], add_price: [30] },
  3: { type: 4, price: [2, 100], add_price: [0, 10] },
  4: { type: 4, price: [2, 100], add_price: [0, 50, 100] },
}
// `MallDataCache` reads `configMall` as a global, so this small table takes its place.
Object.assign(globalThis, { configMall: { getDataByKey: (id: number) => rows[id] } })

// The columns are title, row, units already bought, units to buy and expected total. Row 4 with 1
// bought costs 150 + 200 + 200 = 550 for 3 units.
it.each([
  ["a constant price", 1, 9, 3, 300],
  ["a price with one step", 2, 0, 2, 260],
  ["the last step repeatedly", 3, 0, 4, 430],
  ["each unit at its own price", 4, 1, 3, 550],
  ["units after the last step", 4, 8, 2, 400],
  ["0 units", 4, 1, 0, 0],
])("calculates the price of %s", (_, id, bought, count, total) => {
  const mall = new MallDataCache()
  mall.UpdateInfo({ shop_type: 4, buy_info: [{ k: id, v: bought }] })
  expect(mall.getTotalPrice(id, count)).toBe(total)
  // The total has to equal the sum of the single prices, each with `i` more purchases.
  const singles = Array.from({ length: count }, (_, i) => mall.getFactPrice(id, i))
  expect(singles.reduce((sum, price) => sum + price, 0)).toBe(total)
})

it("replaces the counts of a store and emits its type", () => {
  const emitted: unknown[] = []
  normalEvent.on(MallEventDefine.MAll_INFO_UPDATE, type => emitted.push(type))
  const mall = new MallDataCache()
  mall.UpdateInfo({ shop_type: 4, buy_info: [{ k: 1, v: 2 }] })
  mall.UpdateInfo({ shop_type: 4, buy_info: [{ k: 2, v: 3 }] })
  // The second message drops row 1, and store 5 has no message, so both give 0.
  expect([mall.getBuyInfoById(4, 1), mall.getBuyInfoById(4, 2), mall.getBuyInfoById(5, 1), emitted]).toEqual([
    0,
    3,
    0,
    [4, 4],
  ])
})
