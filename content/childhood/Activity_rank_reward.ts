import { Goods } from "../../build/generated/goods"
import { rankPrizes } from "../activities/rankPrizes"

export default rankPrizes(45, 1, [
  [
    1,
    1,
    [
      [Goods.Diamond, 2000],
      [Goods.BalloonTicket, 50],
      [Goods.Marble, 200],
      [Goods.Oats, 500],
    ],
  ],
  [
    2,
    3,
    [
      [Goods.Diamond, 1200],
      [Goods.BalloonTicket, 30],
      [Goods.Marble, 120],
      [Goods.Oats, 300],
    ],
  ],
  [
    4,
    10,
    [
      [Goods.Diamond, 800],
      [Goods.BalloonTicket, 20],
      [Goods.Marble, 80],
    ],
  ],
  [
    11,
    50,
    [
      [Goods.Diamond, 400],
      [Goods.BalloonTicket, 10],
      [Goods.Marble, 50],
    ],
  ],
  [
    51,
    100,
    [
      [Goods.Diamond, 200],
      [Goods.BalloonTicket, 5],
      [Goods.Marble, 30],
    ],
  ],
])
