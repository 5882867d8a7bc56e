import { Goods } from "../../build/generated/goods"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(30, 1, [
  [5, Goods.PaperClip, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.PencilCase, 1],
  [40, Goods.Oats, 80],
  [70, Goods.Diamond, 500],
  [100, Goods.SchoolCone, 1],
])
