import { Goods } from "../../build/generated/goods"
import { VICTORY_BUNDLE } from "./victoryBundle"

const [LAURELS, PLANS] = [1, 2]
const [FILM, BUNDLE] = [1, 2]

/** What has to be paid for comes last: it holds nobody back. */
const steps: [condition: [number, number], reward: [number, number][], way?: number[]][] = [
  [[PLANS, 1], [[Goods.Idea, 20]]],
  [
    [LAURELS, 20],
    [
      [Goods.Diamond, 50],
      [Goods.Scroll, 3],
    ],
  ],
  [[PLANS, 4], [[Goods.Whistle, 10]]],
  [
    [LAURELS, 60],
    [
      [Goods.Diamond, 100],
      [Goods.Idea, 60],
    ],
  ],
  [
    [PLANS, 8],
    [
      [Goods.Diamond, 200],
      [Goods.Scroll, 20],
    ],
  ],
  [
    [PLANS, 10],
    [
      [Goods.Diamond, 400],
      [Goods.Box, 200],
    ],
  ],
  [[PLANS, 10], [[Goods.Diamond, 100]], [FILM]],
  [[PLANS, 10], [], [BUNDLE, VICTORY_BUNDLE]],
]

export default steps.map(([condition, reward, get_way = []], i) => ({ id: i + 1, condition, reward, get_way }))
