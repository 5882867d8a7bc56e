import { rankPrizes } from "../activities/rankPrizes"

const [diamond, oats, bouquet] = [2, 1008, 1119]

/** Who is given flowers and who gives them are honoured alike. */
export default [25, 26].flatMap(type =>
  rankPrizes(type, 1, [
    [
      1,
      1,
      [
        [diamond, 1500],
        [oats, 400],
        [bouquet, 5],
      ],
    ],
    [
      2,
      3,
      [
        [diamond, 1000],
        [oats, 250],
        [bouquet, 3],
      ],
    ],
    [
      4,
      10,
      [
        [diamond, 600],
        [oats, 150],
      ],
    ],
    [
      11,
      50,
      [
        [diamond, 300],
        [oats, 80],
      ],
    ],
  ]),
)
