import { eventGoods } from "../activities/eventGoods"

const [diamond, footprint, sweet, light] = [2, 1153, 1154, 1155]
const [box, scroll, whistle, oats, whetstone] = [1001, 1012, 1013, 1008, 1017]

export default [
  ...eventGoods(120, 1, 12000, [
    [light, 1, sweet, 20, 10],
    [scroll, 10, sweet, 10, 10],
    [whistle, 10, sweet, 10, 10],
    [oats, 20, sweet, 8, 20],
    [whetstone, 20, sweet, 10, 10],
    [box, 10, sweet, 5],
    [footprint, 5, diamond, 100, 10],
  ]),
  ...eventGoods(4004, 1, 400400, [[light, 1, diamond, 80, 20]]),
]
