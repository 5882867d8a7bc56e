/*
 * Defines three Halloween offers that players buy together, two for diamonds and one for vouchers.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { groupOffers } from "../activities/groupOffers"

/**
 * Names are given in English, then German. The first two state the size of the group, so a change
 * of `members` there needs new names in both languages. The third can change its size freely, as
 * its name mentions no number.
 */
export default groupOffers(ActivityType.HalloweenBuy, [
  {
    id: 5101,
    name: ["A lantern for two", "Eine Laterne zu zweit"],
    price: [Goods.Diamond, 120],
    members: 2,
    times: 3,
    goods: [
      [Goods.MidnightSweet, 40],
      [Goods.Box, 20],
    ],
  },
  {
    id: 5102,
    name: ["Three at the cauldron", "Zu dritt am Kessel"],
    price: [Goods.Diamond, 300],
    members: 3,
    times: 3,
    goods: [
      [Goods.CandleStub, 4],
      [Goods.Scroll, 5],
      [Goods.Whistle, 5],
    ],
  },
  {
    id: 5103,
    name: ["The haunted cellar", "Der Spukkeller"],
    price: [Goods.Voucher, 250],
    members: 3,
    times: 2,
    goods: [
      [Goods.HauntedTrunk, 1],
      [Goods.CandleStub, 15],
      [Goods.Oats, 50],
      [Goods.Diamond, 300],
    ],
  },
])
