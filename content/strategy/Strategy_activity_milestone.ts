import { Goods } from "../../build/generated/goods"
import { VICTORY_BUNDLE } from "./victoryBundle"

/** Types of conditions, and values of `get_way`. */
const [LAURELS, CHAPTERS] = [1, 2]
const [AD, BUNDLE] = [1, 2]

/** Milestones are claimed in order. Those that cost an ad or money come last, so that they block no others. */
const steps: [condition: [number, number], reward: [number, number][], way?: number[]][] = [
  [[CHAPTERS, 1], [[Goods.Idea, 20]]],
  [
    [LAURELS, 20],
    [
      [Goods.Diamond, 50],
      [Goods.Scroll, 3],
    ],
  ],
  [[CHAPTERS, 4], [[Goods.Whistle, 10]]],
  [
    [LAURELS, 60],
    [
      [Goods.Diamond, 100],
      [Goods.Idea, 60],
    ],
  ],
  [
    [CHAPTERS, 8],
    [
      [Goods.Diamond, 200],
      [Goods.Scroll, 20],
    ],
  ],
  [
    [CHAPTERS, 10],
    [
      [Goods.Diamond, 400],
      [Goods.Box, 200],
    ],
  ],
  [[CHAPTERS, 10], [[Goods.Diamond, 100]], [AD]],
  [[CHAPTERS, 10], [], [BUNDLE, VICTORY_BUNDLE]],
]

export default steps.map(([condition, reward, get_way = []], i) => ({ id: i + 1, condition, reward, get_way }))
