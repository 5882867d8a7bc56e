import { eventGoods } from "../activities/eventGoods"

const [diamond, blossom, wish, candle, chest] = [2, 1912, 1911, 1913, 20211]
const [box, scroll, whetstone, oats, feather] = [1001, 1012, 1017, 1008, 1084]

export default [
  ...eventGoods(5001, 1, 50010, [
    [wish, 1, blossom, 20, 10],
    [chest, 1, blossom, 30, 5],
    [whetstone, 50, blossom, 15, 20],
    [scroll, 10, blossom, 10, 10],
    [feather, 10, blossom, 15, 10],
    [oats, 20, blossom, 8, 20],
    [box, 10, blossom, 5],
    [candle, 5, diamond, 100, 10],
  ]),
  ...eventGoods(5002, 1, 50030, [[wish, 1, diamond, 80, 20]]),
]
