/*
 * Joins the goods of two activities into one flat list. In the first, prices are in CherryBlossom
 * except for PondCandle, which costs Diamond. The Box row leaves out the last number.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

/**
 * WishingLamp is in both lists: for 20 CherryBlossom in the first, and for 80 Diamond in the
 * second.
 */
export default [
  ...eventGoods(ActivityType.Sakura, 1, [
    [50010, [Goods.WishingLamp, 1], [Goods.CherryBlossom, 20], 10],
    [50011, [Goods.BlossomBox, 1], [Goods.CherryBlossom, 30], 5],
    [50012, [Goods.Whetstone, 50], [Goods.CherryBlossom, 15], 20],
    [50013, [Goods.Scroll, 10], [Goods.CherryBlossom, 10], 10],
    [50014, [Goods.Feather, 10], [Goods.CherryBlossom, 15], 10],
    [50015, [Goods.Oats, 20], [Goods.CherryBlossom, 8], 20],
    [50016, [Goods.Box, 10], [Goods.CherryBlossom, 5]],
    [50017, [Goods.PondCandle, 5], [Goods.Diamond, 100], 10],
  ]),
  ...eventGoods(ActivityType.SakuraTurn, 1, [[50030, [Goods.WishingLamp, 1], [Goods.Diamond, 80], 20]]),
]
