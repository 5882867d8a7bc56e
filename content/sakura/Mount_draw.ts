import { drawPrizes } from "../activities/drawPrizes"

const [diamond, box, scroll, whistle, whetstone, oats] = [2, 1001, 1012, 1013, 1017, 1008]
const [blossom, chest] = [1912, 20211]

export default drawPrizes(5002, 1, [
  { goods: [diamond, 5000], weight: 2, quality: 1, isShown: true, sure: 500 },
  { goods: [blossom, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [scroll, 5], weight: 120, quality: 3 },
  { goods: [chest, 5], weight: 10, quality: 5, sure: 100 },
  { goods: [whistle, 5], weight: 120, quality: 3 },
  { goods: [whetstone, 100], weight: 60, quality: 2 },
  { goods: [chest, 50], weight: 1, quality: 1, isShown: true, sure: 1000 },
  { goods: [whetstone, 2000], weight: 3, quality: 1, isShown: true, sure: 350 },
  { goods: [oats, 20], weight: 90, quality: 3 },
  { goods: [diamond, 500], weight: 20, quality: 4, num: 10 },
  { goods: [blossom, 15], weight: 70, quality: 2 },
])
