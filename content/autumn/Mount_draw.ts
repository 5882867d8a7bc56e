/*
 * Defines the prizes of the autumn wheel and their weights, which the shared helper turns into the
 * exported table.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"

/**
 * The weights add up to 1030, so they aren't percentages. The coat has 10 of 1030, just under 1%.
 * Changing one weight shifts the share of every other prize. Mooncakes and diamonds each have two
 * entries with separate weights.
 */
export default drawPrizes(ActivityType.AutumnTurn, 1, [
  { goods: [Goods.FestivalCoat, 1], weight: 10, quality: 1, isShown: true, num: 1, sure: 90 },
  { goods: [Goods.Mooncake, 5], weight: 150, quality: 2 },
  { goods: [Goods.Box, 10], weight: 180, quality: 3 },
  { goods: [Goods.MoonPebble, 5], weight: 120, quality: 3 },
  { goods: [Goods.Diamond, 500], weight: 20, quality: 1, isBest: true },
  { goods: [Goods.Scroll, 5], weight: 120, quality: 3 },
  { goods: [Goods.Whetstone, 100], weight: 60, quality: 2 },
  { goods: [Goods.Mooncake, 10], weight: 70, quality: 2 },
  { goods: [Goods.NightCard, 1], weight: 30, quality: 4, num: 5 },
  { goods: [Goods.Whistle, 5], weight: 120, quality: 3 },
  { goods: [Goods.Oats, 20], weight: 90, quality: 3 },
  { goods: [Goods.Diamond, 100], weight: 60, quality: 2 },
])
