import { drawSteps } from "../activities/drawPrizes"

const [diamond, blossom, whetstone, chest] = [2, 1912, 1017, 20211]

export default drawSteps(5002, 1, [
  [5, blossom, 10],
  [10, diamond, 100],
  [20, whetstone, 100],
  [40, blossom, 40],
  [70, diamond, 500],
  [100, chest, 5],
])
