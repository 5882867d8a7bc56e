import { Goods } from "../../build/generated/goods"
import { rankPrizes } from "../activities/rankPrizes"

export default rankPrizes(122, 31, [
  [
    1,
    1,
    [
      [Goods.TitleMasterDetective, 1],
      [Goods.Diamond, 2000],
      [Goods.Battery, 50],
      [Goods.ThiefSack, 3],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1200],
      [Goods.Battery, 30],
      [Goods.ThiefSack, 2],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 800],
      [Goods.Battery, 20],
      [Goods.ThiefSack, 1],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 400],
      [Goods.Battery, 10],
      [Goods.WrappedSweet, 50],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 200],
      [Goods.Battery, 5],
      [Goods.WrappedSweet, 30],
    ],
  ],
])
