/*
 * Lists the extra rewards for reaching a number of draws, under the same activity type and group
 * as the wheel's prizes.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(ActivityType.AutumnTurn, 1, [
  [5, Goods.Mooncake, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.Whetstone, 100],
  [40, Goods.Mooncake, 30],
  [70, Goods.Diamond, 500],
  [100, Goods.MoonHareChest, 1],
])
