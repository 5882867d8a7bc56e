/*
 * Lists the twelve prizes of the SakuraTurn draw with their weights, which add up to 826. The four
 * shown prizes together have only 16 of these, about 1.9 %.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"

/**
 * Exactly the shown prizes set `sure`, and it grows as the weight falls: weights 10, 3, 2 and 1
 * have 100, 350, 500 and 1000. Keep this order when you change one of them.
 */
export default drawPrizes(ActivityType.SakuraTurn, 1, [
  { goods: [Goods.Diamond, 5000], weight: 2, quality: 1, isShown: true, sure: 500 },
  { goods: [Goods.CherryBlossom, 5], weight: 150, quality: 2 },
  { goods: [Goods.Box, 10], weight: 180, quality: 3 },
  { goods: [Goods.Scroll, 5], weight: 120, quality: 3 },
  { goods: [Goods.BlossomBox, 5], weight: 10, quality: 5, isShown: true, sure: 100 },
  { goods: [Goods.Whistle, 5], weight: 120, quality: 3 },
  { goods: [Goods.Whetstone, 100], weight: 60, quality: 2 },
  { goods: [Goods.BlossomBox, 50], weight: 1, quality: 1, isShown: true, sure: 1000 },
  { goods: [Goods.Whetstone, 2000], weight: 3, quality: 1, isShown: true, sure: 350 },
  { goods: [Goods.Oats, 20], weight: 90, quality: 3 },
  { goods: [Goods.Diamond, 500], weight: 20, quality: 4, num: 10 },
  { goods: [Goods.CherryBlossom, 15], weight: 70, quality: 2 },
])
