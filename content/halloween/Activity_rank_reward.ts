import { Goods } from "../../build/generated/goods"
import { rankPrizes } from "../activities/rankPrizes"

export default rankPrizes(49, 1, [
  [
    1,
    1,
    [
      [Goods.Diamond, 2000],
      [Goods.CandleStub, 50],
      [Goods.MidnightSweet, 200],
      [Goods.Whetstone, 1000],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1200],
      [Goods.CandleStub, 30],
      [Goods.MidnightSweet, 120],
      [Goods.Whetstone, 600],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 800],
      [Goods.CandleStub, 20],
      [Goods.MidnightSweet, 80],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 400],
      [Goods.CandleStub, 10],
      [Goods.MidnightSweet, 50],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 200],
      [Goods.CandleStub, 5],
      [Goods.MidnightSweet, 30],
    ],
  ],
])
