/*
 * Rewards the number of draws in six rising steps. The last one gives SchoolCone, which is also a
 * prize of the draw.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(ActivityType.SchoolTurn, 1, [
  [5, Goods.PaperClip, 5],
  [10, Goods.Diamond, 100],
  [20, Goods.PencilCase, 1],
  [40, Goods.Oats, 80],
  [70, Goods.Diamond, 500],
  [100, Goods.SchoolCone, 1],
])
