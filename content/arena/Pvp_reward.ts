/*
 * Builds the arena's rewards by rank, once for each day and once for the end of the season. Both
 * kinds come from the same list of places, so their ranges of ranks always agree. The ranges join
 * without gaps from 1 to 200, and lower places have no row.
 */
import { Goods } from "../../build/generated/goods"
import { ArenaReward } from "../../src/config/contract/arena"

type Amount = [gtid: number, count: number]

/** Ranges of ranks with their daily rewards and the rewards at the end of the season. */
const places: [from: number, to: number, day: Amount[], season: Amount[]][] = [
  [
    1,
    1,
    [
      [Goods.TitleRingmaster, 1],
      [Goods.Diamond, 200],
      [Goods.LaurelLeaf, 60],
      [Goods.Box, 60],
      [Goods.Gold, 30_000],
    ],
    [
      [Goods.GoldenLaurel, 1],
      [Goods.Diamond, 800],
      [Goods.LaurelLeaf, 500],
      [Goods.Box, 300],
    ],
  ],
  [
    2,
    2,
    [
      [Goods.Diamond, 100],
      [Goods.LaurelLeaf, 50],
      [Goods.Box, 50],
      [Goods.Gold, 20_000],
      [Goods.Scroll, 1],
      [Goods.Whistle, 1],
    ],
    [
      [Goods.Diamond, 600],
      [Goods.LaurelLeaf, 400],
      [Goods.Box, 250],
    ],
  ],
  [
    3,
    3,
    [
      [Goods.Diamond, 90],
      [Goods.LaurelLeaf, 45],
      [Goods.Box, 45],
    ],
    [
      [Goods.Diamond, 500],
      [Goods.LaurelLeaf, 350],
      [Goods.Box, 220],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 70],
      [Goods.LaurelLeaf, 35],
      [Goods.Box, 35],
    ],
    [
      [Goods.Diamond, 400],
      [Goods.LaurelLeaf, 280],
      [Goods.Box, 180],
    ],
  ],
  [
    11,
    20,
    [
      [Goods.Diamond, 50],
      [Goods.LaurelLeaf, 25],
      [Goods.Box, 25],
    ],
    [
      [Goods.Diamond, 300],
      [Goods.LaurelLeaf, 200],
      [Goods.Box, 140],
    ],
  ],
  [
    21,
    50,
    [
      [Goods.Diamond, 30],
      [Goods.LaurelLeaf, 15],
      [Goods.Box, 15],
    ],
    [
      [Goods.Diamond, 200],
      [Goods.LaurelLeaf, 120],
      [Goods.Box, 100],
    ],
  ],
  [
    51,
    200,
    [
      [Goods.Diamond, 20],
      [Goods.LaurelLeaf, 10],
      [Goods.Box, 10],
    ],
    [
      [Goods.Diamond, 100],
      [Goods.LaurelLeaf, 60],
      [Goods.Box, 60],
    ],
  ],
]

/**
 * All daily rows come first, then the season's. The id joins type and position, so the fourth
 * place, ranks 4 to 10, ends in 04 for both types. Inserting a range shifts the ids of those after
 * it, and more than 99 ranges would run into the next hundred. Any type other than `Daily` gets
 * the season's goods.
 */
export default [ArenaReward.Daily, ArenaReward.Season].flatMap(type =>
  places.map(([from, to, day, end], i) => ({
    id: type * 100 + i + 1,
    type,
    rank: [from, to],
    reward: type === ArenaReward.Daily ? day : end,
  })),
)
