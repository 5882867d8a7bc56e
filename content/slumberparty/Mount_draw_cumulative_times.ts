import { drawSteps } from "../activities/drawPrizes"

const [diamond, slipper, pillow, oats, bag] = [2, 1029, 1030, 1008, 29281]

export default drawSteps(2004, 1, [
  [5, pillow, 10],
  [10, diamond, 100],
  [20, slipper, 20],
  [40, oats, 80],
  [70, diamond, 500],
  [100, bag, 1],
])
