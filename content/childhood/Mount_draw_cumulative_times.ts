import { drawSteps } from "../activities/drawPrizes"

const [diamond, marble, oats, chest] = [2, 1056, 1008, 29175]

export default drawSteps(46, 1, [
  [5, marble, 5],
  [10, diamond, 100],
  [20, oats, 50],
  [40, marble, 30],
  [70, diamond, 500],
  [100, chest, 1],
])
