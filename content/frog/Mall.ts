/*
 * Stocks the shops of three activities of the frog festival, each through its own call of
 * `eventGoods`. Goods collected in the festival, such as water lilies and eggshells, pay for most
 * offers, while a few cost diamonds.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

/**
 * An offer holds its id, the goods, the price and an optional last number, which the boxes of
 * 11104 go without. Fat flies appear in all three shops, at 20 water lilies, 15 eggshells or 80
 * diamonds.
 */
export default [
  ...eventGoods(ActivityType.Frog, 1, [
    [11100, [Goods.FatFly, 1], [Goods.WaterLily, 20], 10],
    [11101, [Goods.Scroll, 10], [Goods.WaterLily, 10], 10],
    [11102, [Goods.Whistle, 10], [Goods.WaterLily, 10], 10],
    [11103, [Goods.Feather, 10], [Goods.WaterLily, 15], 20],
    [11104, [Goods.Box, 10], [Goods.WaterLily, 5]],
    [11105, [Goods.Dewdrop, 5], [Goods.Diamond, 100], 10],
  ]),
  ...eventGoods(ActivityType.FrogEgg, 1, [
    [11700, [Goods.FrogKingChest, 1], [Goods.Eggshell, 80], 3],
    [11701, [Goods.SilverSpoon, 1], [Goods.Eggshell, 15], 10],
    [11702, [Goods.FatFly, 1], [Goods.Eggshell, 15], 10],
  ]),
  ...eventGoods(ActivityType.FrogTurn, 1, [[11500, [Goods.FatFly, 1], [Goods.Diamond, 80], 20]]),
]
