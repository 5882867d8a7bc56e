import { drawPrizes } from "../activities/drawPrizes"

const [diamond, box, scroll, whistle, whetstone, oats] = [2, 1001, 1012, 1013, 1017, 1008]
const [cake, pebble, night, chest] = [1041, 1043, 1049, 29171]

export default drawPrizes(38, 1, [
  { goods: [chest, 1], weight: 10, quality: 1, isShown: true },
  { goods: [cake, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [pebble, 5], weight: 120, quality: 3 },
  { goods: [diamond, 500], weight: 20, quality: 1, num: 10 },
  { goods: [scroll, 5], weight: 120, quality: 3 },
  { goods: [whetstone, 100], weight: 60, quality: 2 },
  { goods: [cake, 10], weight: 70, quality: 2 },
  { goods: [night, 1], weight: 30, quality: 4, num: 5 },
  { goods: [whistle, 5], weight: 120, quality: 3 },
  { goods: [oats, 20], weight: 90, quality: 3 },
  { goods: [diamond, 100], weight: 60, quality: 2 },
])
