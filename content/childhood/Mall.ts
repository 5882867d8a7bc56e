/*
 * Joins the offers of two Childhood activities into one list, with `eventGoods` building the rows
 * of each.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

/**
 * Ids must differ across both lists: the first uses 4500 to 4505, the second 4600. Only 4504
 * leaves out the last number.
 */
export default [
  ...eventGoods(ActivityType.Childhood, 1, [
    [4500, [Goods.BalloonTicket, 1], [Goods.Marble, 20], 10],
    [4501, [Goods.Whistle, 10], [Goods.Marble, 10], 10],
    [4502, [Goods.Oats, 20], [Goods.Marble, 8], 20],
    [4503, [Goods.Feather, 10], [Goods.Marble, 15], 10],
    [4504, [Goods.Box, 10], [Goods.Marble, 5]],
    [4505, [Goods.PaperStar, 5], [Goods.Diamond, 100], 10],
  ]),
  ...eventGoods(ActivityType.ChildhoodTurn, 1, [[4600, [Goods.BalloonTicket, 1], [Goods.Diamond, 80], 20]]),
]
