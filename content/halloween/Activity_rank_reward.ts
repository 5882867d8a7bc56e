import { rankPrizes } from "../activities/rankPrizes"

const [diamond, whetstone, candle, sweet] = [2, 1017, 1058, 1059]

export default rankPrizes(49, 1, [
  [
    1,
    1,
    [
      [diamond, 2000],
      [candle, 50],
      [sweet, 200],
      [whetstone, 1000],
    ],
  ],
  [
    2,
    3,
    [
      [diamond, 1200],
      [candle, 30],
      [sweet, 120],
      [whetstone, 600],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 800],
      [candle, 20],
      [sweet, 80],
    ],
  ],
  [
    11,
    50,
    [
      [diamond, 400],
      [candle, 10],
      [sweet, 50],
    ],
  ],
  [
    51,
    100,
    [
      [diamond, 200],
      [candle, 5],
      [sweet, 30],
    ],
  ],
])
