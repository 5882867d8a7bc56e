import { drawPrizes } from "../activities/drawPrizes"

const [diamond, box, scroll, whistle, oats, whetstone] = [2, 1001, 1012, 1013, 1008, 1017]
const [clip, gown, cone, pencils] = [1035, 1014, 2026, 40004]

export default drawPrizes(30, 1, [
  { goods: [gown, 1], weight: 5, quality: 1, isShown: true, num: 1, sure: 120 },
  { goods: [clip, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [scroll, 5], weight: 120, quality: 3 },
  { goods: [cone, 1], weight: 15, quality: 1, isShown: true },
  { goods: [oats, 20], weight: 120, quality: 3 },
  { goods: [clip, 20], weight: 50, quality: 2 },
  { goods: [whistle, 5], weight: 100, quality: 3 },
  { goods: [pencils, 1], weight: 50, quality: 2 },
  { goods: [clip, 10], weight: 90, quality: 2 },
  { goods: [whetstone, 20], weight: 60, quality: 3 },
  { goods: [diamond, 100], weight: 60, quality: 2 },
])
