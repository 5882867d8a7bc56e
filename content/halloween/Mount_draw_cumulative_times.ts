import { drawSteps } from "../activities/drawPrizes"

const [diamond, whetstone, sweet, trunk] = [2, 1017, 1059, 29181]

export default drawSteps(53, 1, [
  [5, sweet, 5],
  [10, diamond, 100],
  [20, whetstone, 200],
  [40, sweet, 30],
  [70, diamond, 500],
  [100, trunk, 1],
])
