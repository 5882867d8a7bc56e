import { Goods } from "../../build/generated/goods"
import { MilestoneKind, StepPrice } from "../../src/config/contract/eventGames"
import { VICTORY_BUNDLE } from "./victoryBundle"

const { Laurels, Chapters } = MilestoneKind

/** Milestones are claimed in order. Those that cost an ad or money come last, so that they block no others. */
const steps: [condition: [number, number], reward: [number, number][], way?: number[]][] = [
  [[Chapters, 1], [[Goods.Idea, 20]]],
  [
    [Laurels, 20],
    [
      [Goods.Diamond, 50],
      [Goods.Scroll, 3],
    ],
  ],
  [[Chapters, 4], [[Goods.Whistle, 10]]],
  [
    [Laurels, 60],
    [
      [Goods.Diamond, 100],
      [Goods.Idea, 60],
    ],
  ],
  [
    [Chapters, 8],
    [
      [Goods.Diamond, 200],
      [Goods.Scroll, 20],
    ],
  ],
  [
    [Chapters, 10],
    [
      [Goods.Diamond, 400],
      [Goods.Box, 200],
    ],
  ],
  // Each of the ten chapters brings ten laurels.
  [[Laurels, 100], [[Goods.Diamond, 100]], [StepPrice.Ad]],
  [[Chapters, 10], [], [StepPrice.Bundle, VICTORY_BUNDLE]],
]

export default steps.map(([condition, reward, get_way = []], i) => ({ id: i + 1, condition, reward, get_way }))
