/*
 * Rewards the number of draws in six rising steps. It has the same activity and number as the
 * prizes in `Mount_draw`.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(ActivityType.SakuraTurn, 1, [
  [5, Goods.CherryBlossom, 10],
  [10, Goods.Diamond, 100],
  [20, Goods.Whetstone, 100],
  [40, Goods.CherryBlossom, 40],
  [70, Goods.Diamond, 500],
  [100, Goods.BlossomBox, 5],
])
