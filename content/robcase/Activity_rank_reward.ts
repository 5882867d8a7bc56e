/*
 * Gives the prizes for the final ranks of the RobCasePass activity. Each entry holds the first
 * rank, the last rank and the goods. The ranges join without a gap or an overlap, so moving one
 * border means moving its neighbour too.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { rankPrizes } from "../activities/rankPrizes"

/**
 * Diamond falls from 2000 to 200. The title is for rank 1 alone, and from rank 11 on Box takes the
 * place of ThiefSack.
 */
export default rankPrizes(ActivityType.RobCasePass, 31, [
  [
    1,
    1,
    [
      [Goods.TitleMasterDetective, 1],
      [Goods.Diamond, 2000],
      [Goods.Scroll, 100],
      [Goods.ThiefSack, 3],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1200],
      [Goods.Scroll, 60],
      [Goods.ThiefSack, 2],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 800],
      [Goods.Scroll, 40],
      [Goods.ThiefSack, 1],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 400],
      [Goods.Scroll, 20],
      [Goods.Box, 50],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 200],
      [Goods.Scroll, 10],
      [Goods.Box, 30],
    ],
  ],
])
