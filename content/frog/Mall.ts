import { eventGoods } from "../activities/eventGoods"

const [diamond, fly, dewdrop, spoon, lily, shell, chest] = [2, 1145, 1146, 1148, 1149, 1150, 29321]
const [box, scroll, whistle, feather] = [1001, 1012, 1013, 1084]

export default [
  ...eventGoods(111, 1, 11100, [
    [fly, 1, lily, 20, 10],
    [scroll, 10, lily, 10, 10],
    [whistle, 10, lily, 10, 10],
    [feather, 10, lily, 15, 20],
    [box, 10, lily, 5],
    [dewdrop, 5, diamond, 100, 10],
  ]),
  ...eventGoods(117, 1, 11700, [
    [chest, 1, shell, 80, 3],
    [spoon, 1, shell, 15, 10],
    [fly, 1, shell, 15, 10],
  ]),
  ...eventGoods(115, 1, 11500, [[fly, 1, diamond, 80, 20]]),
]
