import { eventGoods } from "../activities/eventGoods"

const [diamond, cake, ticket, sprig] = [2, 1041, 1040, 1042]
const [box, scroll, whistle, whetstone, oats] = [1001, 1012, 1013, 1017, 1008]

/** Calls the moon hare, and raises it. */
const hare = 22503
const [blossom, joy, moon, circle, night, chest] = [1045, 1046, 1047, 1048, 1049, 29171]

export default [
  ...eventGoods(34, 1, 3400, [
    [ticket, 1, cake, 20, 10],
    [whetstone, 50, cake, 15, 20],
    [scroll, 10, cake, 10, 10],
    [whistle, 10, cake, 10, 10],
    [oats, 20, cake, 8, 20],
    [box, 10, cake, 5],
    [sprig, 5, diamond, 100, 10],
    // What the cards are worth.
    [cake, 15, blossom, 1],
    [sprig, 5, joy, 1],
    [ticket, 2, moon, 1],
    [ticket, 3, circle, 1],
    [chest, 1, night, 3],
    [hare, 1, cake, 30, 40],
  ]),
  ...eventGoods(38, 1, 3800, [[ticket, 1, diamond, 80, 20]]),
]
