/*
 * Describes three offers that players buy as a group. Each one sets its price, the number of
 * members, how many times it is offered and the goods.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { groupOffers } from "../activities/groupOffers"

/**
 * The first two offers cost Diamond. The third costs Voucher and has 300 Diamond among its goods.
 * The names of the first two mention the group size, so they must change together with `members`.
 */
export default groupOffers(ActivityType.RobCaseBuy, [
  {
    id: 12301,
    name: ["Two share a bag", "Zwei teilen eine Tüte"],
    price: [Goods.Diamond, 120],
    members: 2,
    times: 3,
    goods: [
      [Goods.WrappedSweet, 40],
      [Goods.Box, 20],
    ],
  },
  {
    id: 12302,
    name: ["Night watch for three", "Nachtwache zu dritt"],
    price: [Goods.Diamond, 300],
    members: 3,
    times: 3,
    goods: [
      [Goods.Flashlight, 4],
      [Goods.Scroll, 5],
      [Goods.Whistle, 5],
    ],
  },
  {
    id: 12303,
    name: ["The big haul", "Der große Fang"],
    price: [Goods.Voucher, 250],
    members: 3,
    times: 2,
    goods: [
      [Goods.ThiefSack, 1],
      [Goods.Flashlight, 15],
      [Goods.Oats, 50],
      [Goods.Diamond, 300],
    ],
  },
])
