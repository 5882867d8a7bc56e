import { drawPrizes } from "../activities/drawPrizes"

const [diamond, box, scroll, whistle, oats, whetstone] = [2, 1001, 1012, 1013, 1008, 1017]
const [sweet, sack] = [1154, 29191]

export default drawPrizes(4004, 1, [
  { goods: [sack, 1], weight: 10, quality: 1, isShown: true },
  { goods: [sweet, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [scroll, 5], weight: 120, quality: 3 },
  { goods: [diamond, 1000], weight: 5, quality: 5, num: 5, sure: 60 },
  { goods: [oats, 20], weight: 120, quality: 3 },
  { goods: [sweet, 20], weight: 50, quality: 2 },
  { goods: [whistle, 5], weight: 100, quality: 3 },
  { goods: [diamond, 300], weight: 20, quality: 4, num: 20 },
  { goods: [sweet, 10], weight: 90, quality: 2 },
  { goods: [whetstone, 20], weight: 60, quality: 3 },
  { goods: [diamond, 100], weight: 60, quality: 2 },
])
