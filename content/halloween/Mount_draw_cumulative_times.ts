import { Goods } from "../../build/generated/goods"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(53, 1, [
  [5, Goods.MidnightSweet, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.Whetstone, 200],
  [40, Goods.MidnightSweet, 30],
  [70, Goods.Diamond, 500],
  [100, Goods.HauntedTrunk, 1],
])
