/*
 * Builds six reward steps per pool, listed in rising order from 5 to 100; two give its food.
 */
import { Goods } from "../../build/generated/goods"
import { drawSteps } from "../activities/drawPrizes"
import { pools } from "./pools"

export default pools.flatMap(({ type, food }) =>
  drawSteps(type, 1, [
    [5, Goods.Box, 10],
    [10, food, 30],
    [20, Goods.Diamond, 200],
    [40, Goods.CarnivalTicket, 5],
    [70, food, 150],
    [100, Goods.Diamond, 1000],
  ]),
)
