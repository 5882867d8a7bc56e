import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

export default [
  ...eventGoods(ActivityType.Sakura, 1, 50010, [
    [Goods.WishingLamp, 1, Goods.CherryBlossom, 20, 10],
    [Goods.BlossomBox, 1, Goods.CherryBlossom, 30, 5],
    [Goods.Whetstone, 50, Goods.CherryBlossom, 15, 20],
    [Goods.Scroll, 10, Goods.CherryBlossom, 10, 10],
    [Goods.Feather, 10, Goods.CherryBlossom, 15, 10],
    [Goods.Oats, 20, Goods.CherryBlossom, 8, 20],
    [Goods.Box, 10, Goods.CherryBlossom, 5],
    [Goods.PondCandle, 5, Goods.Diamond, 100, 10],
  ]),
  ...eventGoods(ActivityType.SakuraTurn, 1, 50030, [[Goods.WishingLamp, 1, Goods.Diamond, 80, 20]]),
]
