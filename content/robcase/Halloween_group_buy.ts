import { Goods } from "../../build/generated/goods"
import { type Both, both } from "../both"

const PURCHASES = 123

interface Offer {
  name: Both
  /** Vouchers count in hundredths. */
  price: readonly [gtid: number, count: number]
  members: number
  times: number
  goods: readonly (readonly [gtid: number, count: number])[]
}

const offers: readonly Offer[] = [
  {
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
    name: ["Night watch for three", "Nachtwache zu dritt"],
    price: [Goods.Diamond, 300],
    members: 3,
    times: 3,
    goods: [
      [Goods.Battery, 4],
      [Goods.Scroll, 5],
      [Goods.Whistle, 5],
    ],
  },
  {
    name: ["The big haul", "Der große Fang"],
    price: [Goods.Voucher, 250],
    members: 3,
    times: 2,
    goods: [
      [Goods.ThiefSack, 1],
      [Goods.Battery, 15],
      [Goods.Oats, 50],
      [Goods.Diamond, 300],
    ],
  },
]

export default offers.map(({ name, price, members, times, goods }, i) => ({
  id: PURCHASES * 100 + i + 1,
  type: PURCHASES,
  name: both(name),
  reward: goods,
  expend: price,
  times,
  members,
}))
