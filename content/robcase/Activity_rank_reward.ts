import { rankPrizes } from "../activities/rankPrizes"

const [diamond, sweet, light, sack, title] = [2, 1154, 1155, 29191, 170120]

export default rankPrizes(122, 31, [
  [
    1,
    1,
    [
      [title, 1],
      [diamond, 2000],
      [light, 50],
      [sack, 3],
    ],
  ],
  [
    2,
    3,
    [
      [diamond, 1200],
      [light, 30],
      [sack, 2],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 800],
      [light, 20],
      [sack, 1],
    ],
  ],
  [
    11,
    50,
    [
      [diamond, 400],
      [light, 10],
      [sweet, 50],
    ],
  ],
  [
    51,
    100,
    [
      [diamond, 200],
      [light, 5],
      [sweet, 30],
    ],
  ],
])
