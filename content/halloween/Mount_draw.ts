/*
 * Defines the prizes of the Halloween wheel and lets the player swap the grand prize for one of
 * three choices. `drawPrizes` builds the rows, and only the first is then extended with the
 * choices.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"

/** The goods that the player can choose as the grand prize. The first ones are the default. */
const choices = [
  [1, [Goods.WitchDress, 1]],
  [2, [Goods.HauntedTrunk, 3]],
  [3, [Goods.Diamond, 1500]],
]

/**
 * The grand prize must stay first in this list, because the destructuring picks it by position. It
 * should also match the first of `choices`, the default. The weights add up to 1000, so the dress
 * with weight 5 has 0.5 % of the total.
 */
const [best, ...others] = drawPrizes(ActivityType.HalloweenTurn, 1, [
  { goods: [Goods.WitchDress, 1], weight: 5, quality: 5, num: 1, sure: 120 },
  { goods: [Goods.MidnightSweet, 5], weight: 150, quality: 2 },
  { goods: [Goods.Box, 10], weight: 180, quality: 3 },
  { goods: [Goods.Scroll, 5], weight: 120, quality: 3 },
  { goods: [Goods.HauntedTrunk, 1], weight: 15, quality: 1, isShown: true },
  { goods: [Goods.Whetstone, 100], weight: 60, quality: 2 },
  { goods: [Goods.Oats, 20], weight: 110, quality: 3 },
  { goods: [Goods.MidnightSweet, 20], weight: 50, quality: 2 },
  { goods: [Goods.Diamond, 500], weight: 20, quality: 4, num: 10 },
  { goods: [Goods.Whistle, 5], weight: 120, quality: 3 },
  { goods: [Goods.MidnightSweet, 10], weight: 100, quality: 2 },
  { goods: [Goods.Diamond, 100], weight: 70, quality: 2 },
])

/**
 * The other rows pass through unchanged, so only the grand prize can be replaced.
 */
export default [{ ...best, goods_type: 1, reward_replace: choices }, ...others]
