import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

export default eventGoods(ActivityType.Monopoly, 1, [
  [400300, [Goods.LuckySprig, 1], [Goods.TownCoin, 40], 10],
  [400301, [Goods.Whetstone, 50], [Goods.TownCoin, 60], 20],
  [400302, [Goods.Scroll, 5], [Goods.TownCoin, 50], 10],
  [400303, [Goods.Whistle, 5], [Goods.TownCoin, 50], 10],
  [400304, [Goods.Hourglass, 5], [Goods.TownCoin, 40], 20],
  [400305, [Goods.Oats, 20], [Goods.TownCoin, 40], 20],
  [400306, [Goods.Box, 2], [Goods.TownCoin, 5]],
  [400307, [Goods.Box, 10], [Goods.TownCoin, 25]],
  [400308, [Goods.LuckySprig, 5], [Goods.Diamond, 100], 10],
  // The store has a red dot as long as the player has coins, so the last coin must buy something.
  [400309, [Goods.Gold, 500], [Goods.TownCoin, 1]],
])
