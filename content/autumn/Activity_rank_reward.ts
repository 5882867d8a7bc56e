import { Goods } from "../../build/generated/goods"
import { rankPrizes } from "../activities/rankPrizes"

export default rankPrizes(34, 1, [
  [
    1,
    1,
    [
      [Goods.Diamond, 2000],
      [Goods.LanternTicket, 50],
      [Goods.Mooncake, 200],
      [Goods.Whetstone, 500],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1200],
      [Goods.LanternTicket, 30],
      [Goods.Mooncake, 120],
      [Goods.Whetstone, 300],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 800],
      [Goods.LanternTicket, 20],
      [Goods.Mooncake, 80],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 400],
      [Goods.LanternTicket, 10],
      [Goods.Mooncake, 50],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 200],
      [Goods.LanternTicket, 5],
      [Goods.Mooncake, 30],
    ],
  ],
])
