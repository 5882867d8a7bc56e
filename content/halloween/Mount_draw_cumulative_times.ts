/*
 * Rewards the total number of draws on the Halloween wheel, in steps from 5 to 100 draws.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawSteps } from "../activities/drawPrizes"

/**
 * Type and group 1 are those of the prizes in Mount_draw. A step holds the number of draws, the
 * goods and their amount.
 */
export default drawSteps(ActivityType.HalloweenTurn, 1, [
  [5, Goods.MidnightSweet, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.Whetstone, 200],
  [40, Goods.MidnightSweet, 30],
  [70, Goods.Diamond, 500],
  [100, Goods.HauntedTrunk, 1],
])
