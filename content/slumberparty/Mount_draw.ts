/*
 * Lists the prizes of the slumber party draws with their weights. The weights add up to 1000, so
 * the sleeping bag with its 10 has a share of 1 %. Changing one weight shifts the shares of all
 * the others unless another entry makes up for it.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"

export default drawPrizes(ActivityType.OpenGaCha, 1, [
  { goods: [Goods.SleepingBag, 1], weight: 10, quality: 5, isShown: true, sure: 80 },
  { goods: [Goods.Slipper, 5], weight: 150, quality: 2 },
  { goods: [Goods.Box, 10], weight: 180, quality: 3 },
  { goods: [Goods.Pillow, 10], weight: 150, quality: 3 },
  { goods: [Goods.Diamond, 500], weight: 20, quality: 1, num: 10 },
  { goods: [Goods.Oats, 20], weight: 110, quality: 3 },
  { goods: [Goods.Slipper, 20], weight: 50, quality: 2 },
  { goods: [Goods.Scroll, 5], weight: 100, quality: 3 },
  { goods: [Goods.Feather, 30], weight: 50, quality: 2 },
  { goods: [Goods.Pillow, 30], weight: 60, quality: 2 },
  { goods: [Goods.Whistle, 10], weight: 60, quality: 3 },
  { goods: [Goods.Diamond, 100], weight: 60, quality: 2 },
])
