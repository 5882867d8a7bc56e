import { type Both, both } from "../both"

const [diamond, voucher] = [2, 999]
const [box, scroll, whistle, oats, sweet, light, sack] = [1001, 1012, 1013, 1008, 1154, 1155, 29191]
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
    price: [diamond, 120],
    members: 2,
    times: 3,
    goods: [
      [sweet, 40],
      [box, 20],
    ],
  },
  {
    name: ["Night watch for three", "Nachtwache zu dritt"],
    price: [diamond, 300],
    members: 3,
    times: 3,
    goods: [
      [light, 4],
      [scroll, 5],
      [whistle, 5],
    ],
  },
  {
    name: ["The big haul", "Der große Fang"],
    price: [voucher, 250],
    members: 3,
    times: 2,
    goods: [
      [sack, 1],
      [light, 15],
      [oats, 50],
      [diamond, 300],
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
