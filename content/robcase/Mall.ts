/*
 * Joins the goods of two activities into one flat list. A row holds the id, the goods, the price
 * and mostly a last number, which the Box row leaves out.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

/**
 * Flashlight is in both lists: for 20 WrappedSweet in the first, and for 80 Diamond in the second.
 */
export default [
  ...eventGoods(ActivityType.RobCase, 1, [
    [12000, [Goods.Flashlight, 1], [Goods.WrappedSweet, 20], 10],
    [12001, [Goods.Scroll, 10], [Goods.WrappedSweet, 10], 10],
    [12002, [Goods.Whistle, 10], [Goods.WrappedSweet, 10], 10],
    [12003, [Goods.Oats, 20], [Goods.WrappedSweet, 8], 20],
    [12004, [Goods.Whetstone, 20], [Goods.WrappedSweet, 10], 10],
    [12005, [Goods.Box, 10], [Goods.WrappedSweet, 5]],
    [12006, [Goods.Footprint, 5], [Goods.Diamond, 100], 10],
  ]),
  ...eventGoods(ActivityType.RobCaseTurn, 1, [[400400, [Goods.Flashlight, 1], [Goods.Diamond, 80], 20]]),
]
