import { drawPrizes } from "../activities/drawPrizes"

const [diamond, box, scroll, whistle, feather] = [2, 1001, 1012, 1013, 1084]
const [lily, chest] = [1149, 29321]

/** On the pads round the pond. */
export default drawPrizes(115, 1, [
  { goods: [chest, 1], weight: 10, quality: 1, isShown: true },
  { goods: [lily, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [scroll, 5], weight: 130, quality: 3 },
  { goods: [diamond, 500], weight: 20, quality: 1, num: 10 },
  { goods: [feather, 10], weight: 120, quality: 3 },
  { goods: [lily, 20], weight: 60, quality: 2 },
  { goods: [whistle, 5], weight: 130, quality: 3 },
  { goods: [feather, 30], weight: 50, quality: 2 },
  { goods: [lily, 10], weight: 90, quality: 2 },
  { goods: [diamond, 100], weight: 60, quality: 2 },
])
