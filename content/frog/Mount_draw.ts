import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"

/** The prizes on the lily pads. */
export default drawPrizes(ActivityType.FrogTurn, 1, [
  { goods: [Goods.FrogKingChest, 1], weight: 10, quality: 5, isShown: true, sure: 80 },
  { goods: [Goods.WaterLily, 5], weight: 150, quality: 2 },
  { goods: [Goods.Box, 10], weight: 180, quality: 3 },
  { goods: [Goods.Scroll, 5], weight: 130, quality: 3 },
  { goods: [Goods.Diamond, 500], weight: 20, quality: 1, num: 10 },
  { goods: [Goods.Feather, 10], weight: 120, quality: 3 },
  { goods: [Goods.WaterLily, 20], weight: 60, quality: 2 },
  { goods: [Goods.Whistle, 5], weight: 130, quality: 3 },
  { goods: [Goods.Feather, 30], weight: 50, quality: 2 },
  { goods: [Goods.WaterLily, 10], weight: 90, quality: 2 },
  { goods: [Goods.Diamond, 100], weight: 60, quality: 2 },
])
