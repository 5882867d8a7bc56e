/*
 * Lists the goods of the slumber party shop. The second pair of each row is always slippers, which
 * the draws also give out, and the last row leaves out the final number.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

export default eventGoods(ActivityType.OpenGaCha, 1, [
  [200400, [Goods.Pillow, 10], [Goods.Slipper, 5], 30],
  [200401, [Goods.BedtimeStory, 1], [Goods.Slipper, 15], 10],
  [200402, [Goods.Scroll, 10], [Goods.Slipper, 10], 10],
  [200403, [Goods.Whistle, 10], [Goods.Slipper, 10], 10],
  [200404, [Goods.Oats, 20], [Goods.Slipper, 8], 20],
  [200405, [Goods.Feather, 10], [Goods.Slipper, 12], 10],
  [200406, [Goods.Box, 10], [Goods.Slipper, 5]],
])
