import { drawSteps } from "../activities/drawPrizes"

const [diamond, cake, whetstone, chest] = [2, 1041, 1017, 29171]

export default drawSteps(38, 1, [
  [5, cake, 5],
  [10, diamond, 100],
  [20, whetstone, 100],
  [40, cake, 30],
  [70, diamond, 500],
  [100, chest, 1],
])
