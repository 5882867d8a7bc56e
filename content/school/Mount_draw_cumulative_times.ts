import { drawSteps } from "../activities/drawPrizes"

const [diamond, clip, oats, cone, pencils] = [2, 1035, 1008, 2026, 40004]

export default drawSteps(30, 1, [
  [5, clip, 5],
  [10, diamond, 100],
  [20, pencils, 1],
  [40, oats, 80],
  [70, diamond, 500],
  [100, cone, 1],
])
