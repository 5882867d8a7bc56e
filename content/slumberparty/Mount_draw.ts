import { drawPrizes } from "../activities/drawPrizes"

const [diamond, box, scroll, whistle, oats, feather] = [2, 1001, 1012, 1013, 1008, 1084]
const [slipper, pillow, bag] = [1029, 1030, 29281]

export default drawPrizes(2004, 1, [
  { goods: [bag, 1], weight: 10, quality: 1, isShown: true, sure: 80 },
  { goods: [slipper, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [pillow, 10], weight: 150, quality: 3 },
  { goods: [diamond, 500], weight: 20, quality: 1, num: 10 },
  { goods: [oats, 20], weight: 110, quality: 3 },
  { goods: [slipper, 20], weight: 50, quality: 2 },
  { goods: [scroll, 5], weight: 100, quality: 3 },
  { goods: [feather, 30], weight: 50, quality: 2 },
  { goods: [pillow, 30], weight: 60, quality: 2 },
  { goods: [whistle, 10], weight: 60, quality: 3 },
  { goods: [diamond, 100], weight: 60, quality: 2 },
])
