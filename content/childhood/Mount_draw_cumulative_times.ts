/*
 * Sets six rewards for reaching a number of draws, from 5 marbles at 5 draws to a toy chest at
 * 100.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(ActivityType.ChildhoodTurn, 1, [
  [5, Goods.Marble, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.Oats, 50],
  [40, Goods.Marble, 30],
  [70, Goods.Diamond, 500],
  [100, Goods.ToyChest, 1],
])
