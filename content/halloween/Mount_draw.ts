import { drawPrizes } from "../activities/drawPrizes"

const [diamond, box, scroll, whistle, whetstone, oats] = [2, 1001, 1012, 1013, 1017, 1008]
const [sweet, dress, trunk] = [1059, 110013, 29181]

/** The best prize is the player's choice; the first option is what it is by itself. */
const wishes = [
  [1, [dress, 1]],
  [2, [trunk, 3]],
  [3, [diamond, 1500]],
]

const [best, ...others] = drawPrizes(53, 1, [
  { goods: [dress, 1], weight: 5, quality: 5, num: 1, sure: 120 },
  { goods: [sweet, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [scroll, 5], weight: 120, quality: 3 },
  { goods: [trunk, 1], weight: 15, quality: 1, isShown: true },
  { goods: [whetstone, 100], weight: 60, quality: 2 },
  { goods: [oats, 20], weight: 110, quality: 3 },
  { goods: [sweet, 20], weight: 50, quality: 2 },
  { goods: [diamond, 500], weight: 20, quality: 4, num: 10 },
  { goods: [whistle, 5], weight: 120, quality: 3 },
  { goods: [sweet, 10], weight: 100, quality: 2 },
  { goods: [diamond, 100], weight: 70, quality: 2 },
])

export default [{ ...best, goods_type: 1, reward_replace: wishes }, ...others]
