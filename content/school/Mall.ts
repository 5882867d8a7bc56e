import { Goods } from "../../build/generated/goods"
import { eventGoods } from "../activities/eventGoods"

export default [
  ...eventGoods(29, 1, 2900, [
    [Goods.HallPass, 1, Goods.PaperClip, 20, 10],
    [Goods.PencilCase, 1, Goods.PaperClip, 15, 5],
    [Goods.Scroll, 10, Goods.PaperClip, 10, 10],
    [Goods.Oats, 20, Goods.PaperClip, 8, 20],
    [Goods.Whetstone, 20, Goods.PaperClip, 10, 10],
    [Goods.Box, 10, Goods.PaperClip, 5],
    [Goods.PraiseStar, 5, Goods.Diamond, 100, 10],
  ]),
  ...eventGoods(30, 1, 3000, [[Goods.HallPass, 1, Goods.Diamond, 80, 20]]),
]
