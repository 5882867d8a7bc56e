/*
 * Rewards the number of draws in six rising steps, from 5 up to 100.
 */
import { Goods } from "../../build/generated/goods"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(4004, 1, [
  [5, Goods.WrappedSweet, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.Oats, 50],
  [40, Goods.WrappedSweet, 30],
  [70, Goods.Diamond, 500],
  [100, Goods.ThiefSack, 1],
])
