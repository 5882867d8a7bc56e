import { Goods } from "../../build/generated/goods"
import { rankPrizes } from "../activities/rankPrizes"

export default rankPrizes(5005, 15, [
  [
    1,
    1,
    [
      [Goods.Diamond, 2000],
      [Goods.WishingLamp, 50],
      [Goods.CherryBlossom, 200],
      [Goods.Whetstone, 500],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1200],
      [Goods.WishingLamp, 30],
      [Goods.CherryBlossom, 120],
      [Goods.Whetstone, 300],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 800],
      [Goods.WishingLamp, 20],
      [Goods.CherryBlossom, 80],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 400],
      [Goods.WishingLamp, 10],
      [Goods.CherryBlossom, 50],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 200],
      [Goods.WishingLamp, 5],
      [Goods.CherryBlossom, 30],
    ],
  ],
])
