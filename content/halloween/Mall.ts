/*
 * Stocks the two shops of the Halloween festival, one paid mainly with midnight sweets and the
 * other with diamonds.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

/**
 * Each offer has an id, goods, a price and an optional last number, which 4904 omits. Candle stubs
 * are in both shops, for 20 sweets or 80 diamonds.
 */
export default [
  ...eventGoods(ActivityType.Halloween, 1, [
    [4900, [Goods.CandleStub, 1], [Goods.MidnightSweet, 20], 10],
    [4901, [Goods.Whetstone, 50], [Goods.MidnightSweet, 15], 20],
    [4902, [Goods.Scroll, 10], [Goods.MidnightSweet, 10], 10],
    [4903, [Goods.Whistle, 10], [Goods.MidnightSweet, 10], 10],
    [4904, [Goods.Box, 10], [Goods.MidnightSweet, 5]],
    [4905, [Goods.PumpkinSeed, 5], [Goods.Diamond, 100], 10],
  ]),
  ...eventGoods(ActivityType.HalloweenTurn, 1, [[5300, [Goods.CandleStub, 1], [Goods.Diamond, 80], 20]]),
]
