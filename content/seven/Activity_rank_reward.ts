import { rankPrizes } from "../activities/rankPrizes"

const [diamond, box, whetstone, ticket] = [2, 1001, 1017, 1081]

export default rankPrizes(72, 1, [
  [
    1,
    1,
    [
      [diamond, 1500],
      [whetstone, 500],
      [box, 100],
    ],
  ],
  [
    2,
    3,
    [
      [diamond, 1000],
      [whetstone, 300],
      [box, 80],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 600],
      [whetstone, 200],
    ],
  ],
  [
    11,
    50,
    [
      [diamond, 300],
      [whetstone, 100],
    ],
  ],
  [
    51,
    100,
    [
      [diamond, 150],
      [ticket, 3],
    ],
  ],
])
