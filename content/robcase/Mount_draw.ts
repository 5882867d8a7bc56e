/*
 * Lists the twelve prizes of the RobCaseTurn draw with their weights. The weights add up to 965,
 * so changing one shifts the share of the others as well.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"

/**
 * Box has 180 of 965, about 18.7 %. WrappedSweet fills three rows, and the larger the amount, the
 * smaller the weight: 5, 10 and 20 have 150, 90 and 50. Only the prize of 1000 Diamond sets
 * `sure`.
 */
export default drawPrizes(ActivityType.RobCaseTurn, 1, [
  { goods: [Goods.ThiefSack, 1], weight: 10, quality: 1, isShown: true },
  { goods: [Goods.WrappedSweet, 5], weight: 150, quality: 2 },
  { goods: [Goods.Box, 10], weight: 180, quality: 3 },
  { goods: [Goods.Scroll, 5], weight: 120, quality: 3 },
  { goods: [Goods.Diamond, 1000], weight: 5, quality: 5, num: 5, sure: 60 },
  { goods: [Goods.Oats, 20], weight: 120, quality: 3 },
  { goods: [Goods.WrappedSweet, 20], weight: 50, quality: 2 },
  { goods: [Goods.Whistle, 5], weight: 100, quality: 3 },
  { goods: [Goods.Diamond, 300], weight: 20, quality: 4, num: 20 },
  { goods: [Goods.WrappedSweet, 10], weight: 90, quality: 2 },
  { goods: [Goods.Whetstone, 20], weight: 60, quality: 3 },
  { goods: [Goods.Diamond, 100], weight: 60, quality: 2 },
])
