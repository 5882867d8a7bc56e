import { rankPrizes } from "../activities/rankPrizes"

const [diamond, whetstone, cake, ticket] = [2, 1017, 1041, 1040]

export default rankPrizes(34, 1, [
  [
    1,
    1,
    [
      [diamond, 2000],
      [ticket, 50],
      [cake, 200],
      [whetstone, 500],
    ],
  ],
  [
    2,
    3,
    [
      [diamond, 1200],
      [ticket, 30],
      [cake, 120],
      [whetstone, 300],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 800],
      [ticket, 20],
      [cake, 80],
    ],
  ],
  [
    11,
    50,
    [
      [diamond, 400],
      [ticket, 10],
      [cake, 50],
    ],
  ],
  [
    51,
    100,
    [
      [diamond, 200],
      [ticket, 5],
      [cake, 30],
    ],
  ],
])
