import { eventGoods } from "../activities/eventGoods"

const [diamond, clip, ticket, star] = [2, 1035, 1034, 1036]
const [box, scroll, oats, whetstone, pencils] = [1001, 1012, 1008, 1017, 40004]

export default [
  ...eventGoods(29, 1, 2900, [
    [ticket, 1, clip, 20, 10],
    [pencils, 1, clip, 40, 5],
    [scroll, 10, clip, 10, 10],
    [oats, 20, clip, 8, 20],
    [whetstone, 20, clip, 10, 10],
    [box, 10, clip, 5],
    [star, 5, diamond, 100, 10],
  ]),
  ...eventGoods(30, 1, 3000, [[ticket, 1, diamond, 80, 20]]),
]
