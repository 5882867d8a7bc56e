import { drawSteps } from "../activities/drawPrizes"

const [diamond, feather, lily, chest] = [2, 1084, 1149, 29321]

export default drawSteps(115, 1, [
  [5, lily, 5],
  [10, diamond, 100],
  [20, feather, 30],
  [40, lily, 30],
  [70, diamond, 500],
  [100, chest, 1],
])
