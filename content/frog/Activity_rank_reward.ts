import { rankPrizes } from "../activities/rankPrizes"

const [diamond, feather, fly, lily] = [2, 1084, 1145, 1149]

export default rankPrizes(114, 30, [
  [
    1,
    1,
    [
      [diamond, 2000],
      [fly, 50],
      [lily, 200],
      [feather, 300],
    ],
  ],
  [
    2,
    3,
    [
      [diamond, 1200],
      [fly, 30],
      [lily, 120],
      [feather, 200],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 800],
      [fly, 20],
      [lily, 80],
    ],
  ],
  [
    11,
    50,
    [
      [diamond, 400],
      [fly, 10],
      [lily, 50],
    ],
  ],
  [
    51,
    100,
    [
      [diamond, 200],
      [fly, 5],
      [lily, 30],
    ],
  ],
])
