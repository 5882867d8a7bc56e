import { rankPrizes } from "../activities/rankPrizes"

const [diamond, oats, marble, ticket] = [2, 1008, 1056, 1055]

export default rankPrizes(45, 1, [
  [
    1,
    1,
    [
      [diamond, 2000],
      [ticket, 50],
      [marble, 200],
      [oats, 500],
    ],
  ],
  [
    2,
    3,
    [
      [diamond, 1200],
      [ticket, 30],
      [marble, 120],
      [oats, 300],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 800],
      [ticket, 20],
      [marble, 80],
    ],
  ],
  [
    11,
    50,
    [
      [diamond, 400],
      [ticket, 10],
      [marble, 50],
    ],
  ],
  [
    51,
    100,
    [
      [diamond, 200],
      [ticket, 5],
      [marble, 30],
    ],
  ],
])
