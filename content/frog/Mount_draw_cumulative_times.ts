/*
 * Rewards the total number of draws on the lily pads, in steps from 5 to 100 draws.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawSteps } from "../activities/drawPrizes"

/**
 * Activity type and group 1 match those in Mount_draw, which defines the prizes of the same draws.
 */
export default drawSteps(ActivityType.FrogTurn, 1, [
  [5, Goods.WaterLily, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.Feather, 30],
  [40, Goods.WaterLily, 30],
  [70, Goods.Diamond, 500],
  [100, Goods.FrogKingChest, 1],
])
