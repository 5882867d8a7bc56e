import { eventGoods } from "../activities/eventGoods"

const [diamond, candle, sweet, seed] = [2, 1058, 1059, 1060]
const [box, scroll, whistle, whetstone] = [1001, 1012, 1013, 1017]

export default [
  ...eventGoods(49, 1, 4900, [
    [candle, 1, sweet, 20, 10],
    [whetstone, 50, sweet, 15, 20],
    [scroll, 10, sweet, 10, 10],
    [whistle, 10, sweet, 10, 10],
    [box, 10, sweet, 5],
    [seed, 5, diamond, 100, 10],
  ]),
  ...eventGoods(53, 1, 5300, [[candle, 1, diamond, 80, 20]]),
]
