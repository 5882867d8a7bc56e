import { Goods } from "../../build/generated/goods"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(2004, 1, [
  [5, Goods.Pillow, 10],
  [10, Goods.Diamond, 100],
  [20, Goods.Slipper, 20],
  [40, Goods.Oats, 80],
  [70, Goods.Diamond, 500],
  [100, Goods.SleepingBag, 1],
])
