import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { rankPrizes } from "../activities/rankPrizes"

/** The ranks of received and of given flowers have the same rewards. */
export default [ActivityType.QiXiFlowerRank, ActivityType.QiXiSendFlowerRank].flatMap(type =>
  rankPrizes(type, 1, [
    [
      1,
      1,
      [
        [Goods.Diamond, 1500],
        [Goods.Oats, 400],
        [Goods.Whistle, 25],
      ],
    ],
    [
      2,
      3,
      [
        [Goods.Diamond, 1000],
        [Goods.Oats, 250],
        [Goods.Whistle, 15],
      ],
    ],
    [
      4,
      10,
      [
        [Goods.Diamond, 600],
        [Goods.Oats, 150],
      ],
    ],
    [
      11,
      50,
      [
        [Goods.Diamond, 300],
        [Goods.Oats, 80],
      ],
    ],
  ]),
)
