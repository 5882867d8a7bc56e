/*
 * Lists the rewards for numbers of draws, in rising order. The last step gives the sleeping bag,
 * which is also the rarest prize.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawSteps } from "../activities/drawPrizes"

export default drawSteps(ActivityType.OpenGaCha, 1, [
  [5, Goods.Pillow, 10],
  [10, Goods.Diamond, 100],
  [20, Goods.Slipper, 20],
  [40, Goods.Oats, 80],
  [70, Goods.Diamond, 500],
  [100, Goods.SleepingBag, 1],
])
