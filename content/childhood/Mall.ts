import { eventGoods } from "../activities/eventGoods"

const [diamond, marble, ticket, star] = [2, 1056, 1055, 1057]
const [box, whistle, oats, feather] = [1001, 1013, 1008, 1084]

export default [
  ...eventGoods(45, 1, 4500, [
    [ticket, 1, marble, 20, 10],
    [whistle, 10, marble, 10, 10],
    [oats, 20, marble, 8, 20],
    [feather, 10, marble, 15, 10],
    [box, 10, marble, 5],
    [star, 5, diamond, 100, 10],
  ]),
  ...eventGoods(46, 1, 4600, [[ticket, 1, diamond, 80, 20]]),
]
