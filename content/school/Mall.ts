/*
 * Joins the goods of two activities into one flat list. In the first, prices are in PaperClip
 * except for PraiseStar, which costs Diamond.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

/**
 * HallPass is in both lists: for 20 PaperClip in the first, and for 80 Diamond in the second.
 */
export default [
  ...eventGoods(ActivityType.School, 1, [
    [2900, [Goods.HallPass, 1], [Goods.PaperClip, 20], 10],
    [2901, [Goods.PencilCase, 1], [Goods.PaperClip, 15], 5],
    [2902, [Goods.Scroll, 10], [Goods.PaperClip, 10], 10],
    [2903, [Goods.Oats, 20], [Goods.PaperClip, 8], 20],
    [2904, [Goods.Whetstone, 20], [Goods.PaperClip, 10], 10],
    [2905, [Goods.Box, 10], [Goods.PaperClip, 5]],
    [2906, [Goods.PraiseStar, 5], [Goods.Diamond, 100], 10],
  ]),
  ...eventGoods(ActivityType.SchoolTurn, 1, [[3000, [Goods.HallPass, 1], [Goods.Diamond, 80], 20]]),
]
