/*
 * Builds three shop offers per pool, numbered from type * 100 + 1, two of which sell the pool's
 * own food.
 */
import { Goods } from "../../build/generated/goods"
import { eventGoods } from "../activities/eventGoods"
import { pools } from "./pools"

export default pools.flatMap(({ type, food }) =>
  eventGoods(type, 1, [
    [type * 100 + 1, [Goods.CarnivalTicket, 1], [Goods.Diamond, 80], 30],
    [type * 100 + 2, [food, 10], [Goods.Diamond, 50], 20],
    [type * 100 + 3, [food, 5], [Goods.Gold, 20_000], 10],
  ]),
)
