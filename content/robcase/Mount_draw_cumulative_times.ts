import { drawSteps } from "../activities/drawPrizes"

const [diamond, sweet, oats, sack] = [2, 1154, 1008, 29191]

export default drawSteps(4004, 1, [
  [5, sweet, 5],
  [10, diamond, 100],
  [20, oats, 50],
  [40, sweet, 30],
  [70, diamond, 500],
  [100, sack, 1],
])
