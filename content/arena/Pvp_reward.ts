const [gold, diamond, laurel, box, scroll, whistle] = [1, 2, 12, 1001, 1012, 1013]
/** The title of a day's first, the frame of a season's. */
const [ringmaster, goldenLaurel] = [170003, 160002]
const [daily, season] = [1, 2]

type Goods = [gtid: number, count: number]

/** Places from and to, with what each day and the end of the season bring. */
const places: [from: number, to: number, day: Goods[], season: Goods[]][] = [
  [
    1,
    1,
    [
      [ringmaster, 1],
      [diamond, 120],
      [laurel, 60],
      [box, 60],
      [gold, 30_000],
    ],
    [
      [goldenLaurel, 1],
      [diamond, 800],
      [laurel, 500],
      [box, 300],
    ],
  ],
  [
    2,
    2,
    [
      [diamond, 100],
      [laurel, 50],
      [box, 50],
      [gold, 20_000],
      [scroll, 5],
      [whistle, 5],
    ],
    [
      [diamond, 600],
      [laurel, 400],
      [box, 250],
    ],
  ],
  [
    3,
    3,
    [
      [diamond, 90],
      [laurel, 45],
      [box, 45],
    ],
    [
      [diamond, 500],
      [laurel, 350],
      [box, 220],
    ],
  ],
  [
    4,
    10,
    [
      [diamond, 70],
      [laurel, 35],
      [box, 35],
    ],
    [
      [diamond, 400],
      [laurel, 280],
      [box, 180],
    ],
  ],
  [
    11,
    20,
    [
      [diamond, 50],
      [laurel, 25],
      [box, 25],
    ],
    [
      [diamond, 300],
      [laurel, 200],
      [box, 140],
    ],
  ],
  [
    21,
    50,
    [
      [diamond, 30],
      [laurel, 15],
      [box, 15],
    ],
    [
      [diamond, 200],
      [laurel, 120],
      [box, 100],
    ],
  ],
  [
    51,
    200,
    [
      [diamond, 20],
      [laurel, 10],
      [box, 10],
    ],
    [
      [diamond, 100],
      [laurel, 60],
      [box, 60],
    ],
  ],
]

export default [daily, season].flatMap(type =>
  places.map(([from, to, day, end], i) => ({
    id: type * 100 + i + 1,
    type,
    rank: [from, to],
    reward: type === daily ? day : end,
  })),
)
