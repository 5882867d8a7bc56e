import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

export default eventGoods(ActivityType.OpenGaCha, 1, 200400, [
  [Goods.Pillow, 10, Goods.Slipper, 5, 30],
  [Goods.BedtimeStory, 1, Goods.Slipper, 15, 10],
  [Goods.Scroll, 10, Goods.Slipper, 10, 10],
  [Goods.Whistle, 10, Goods.Slipper, 10, 10],
  [Goods.Oats, 20, Goods.Slipper, 8, 20],
  [Goods.Feather, 10, Goods.Slipper, 12, 10],
  [Goods.Box, 10, Goods.Slipper, 5],
])
