import { rankPrizes } from "../activities/rankPrizes"

const [diamond, whetstone, blossom, wish] = [2, 1017, 1912, 1911]

export default rankPrizes(5005, 15, [
  [
    1,
    1,
    [
      [diamond, 2000],
      [wish, 50],
      [blossom, 200],
      [whetstone, 500],
    ],
  ],
  [
    2,
    3,
    [
      [diamond, 1200],
      [wish, 30],
      [blossom, 120],
      [whetstone, 300],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 800],
      [wish, 20],
      [blossom, 80],
    ],
  ],
  [
    11,
    50,
    [
      [diamond, 400],
      [wish, 10],
      [blossom, 50],
    ],
  ],
  [
    51,
    100,
    [
      [diamond, 200],
      [wish, 5],
      [blossom, 30],
    ],
  ],
])
