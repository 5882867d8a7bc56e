import { Goods } from "../../build/generated/goods"
import { rankPrizes } from "../activities/rankPrizes"

export default rankPrizes(114, 30, [
  [
    1,
    1,
    [
      [Goods.Diamond, 2000],
      [Goods.FatFly, 50],
      [Goods.WaterLily, 200],
      [Goods.Feather, 300],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1200],
      [Goods.FatFly, 30],
      [Goods.WaterLily, 120],
      [Goods.Feather, 200],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 800],
      [Goods.FatFly, 20],
      [Goods.WaterLily, 80],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 400],
      [Goods.FatFly, 10],
      [Goods.WaterLily, 50],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 200],
      [Goods.FatFly, 5],
      [Goods.WaterLily, 30],
    ],
  ],
])
