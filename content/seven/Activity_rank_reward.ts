/*
 * Gives the prizes for the final ranks of the SevenBoss activity. Each entry holds the first rank,
 * the last rank and the goods, and the ranges join without a gap.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { rankPrizes } from "../activities/rankPrizes"

/**
 * From rank 4 on, each range has half the Diamond and Whetstone of the one before.
 */
export default rankPrizes(ActivityType.SevenBoss, 1, [
  [
    1,
    1,
    [
      [Goods.Diamond, 1500],
      [Goods.Whetstone, 500],
      [Goods.Box, 100],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1000],
      [Goods.Whetstone, 300],
      [Goods.Box, 80],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 600],
      [Goods.Whetstone, 200],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 300],
      [Goods.Whetstone, 100],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 150],
      [Goods.Whetstone, 50],
    ],
  ],
])
