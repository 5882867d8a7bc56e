import { eventGoods } from "../activities/eventGoods"

const [diamond, coin, sprig] = [2, 1401, 1042]
const [box, scroll, whistle, whetstone, oats, hourglass] = [1001, 1012, 1013, 1017, 1008, 1002]

export default eventGoods(4003, 1, 400300, [
  [sprig, 1, coin, 40, 10],
  [whetstone, 50, coin, 60, 20],
  [scroll, 5, coin, 50, 10],
  [whistle, 5, coin, 50, 10],
  [hourglass, 5, coin, 40, 20],
  [oats, 20, coin, 40, 20],
  [box, 10, coin, 25],
  [sprig, 5, diamond, 100, 10],
])
