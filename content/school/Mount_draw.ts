/*
 * Lists the twelve prizes of the SchoolTurn draw with their weights. The weights add up to exactly
 * 1000, so a weight of 180 is a share of 18 %.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"

/**
 * To keep the round sum, take from one row what you add to another. Only GownPattern sets `num`
 * and `sure`. SchoolCone is shown too, but has neither.
 */
export default drawPrizes(ActivityType.SchoolTurn, 1, [
  { goods: [Goods.GownPattern, 1], weight: 5, quality: 1, isShown: true, num: 1, sure: 120 },
  { goods: [Goods.PaperClip, 5], weight: 150, quality: 2 },
  { goods: [Goods.Box, 10], weight: 180, quality: 3 },
  { goods: [Goods.Scroll, 5], weight: 120, quality: 3 },
  { goods: [Goods.SchoolCone, 1], weight: 15, quality: 1, isShown: true },
  { goods: [Goods.Oats, 20], weight: 120, quality: 3 },
  { goods: [Goods.PaperClip, 20], weight: 50, quality: 2 },
  { goods: [Goods.Whistle, 5], weight: 100, quality: 3 },
  { goods: [Goods.PencilCase, 1], weight: 50, quality: 2 },
  { goods: [Goods.PaperClip, 10], weight: 90, quality: 2 },
  { goods: [Goods.Whetstone, 20], weight: 60, quality: 3 },
  { goods: [Goods.Diamond, 100], weight: 60, quality: 2 },
])
