import { VICTORY_BUNDLE } from "./victoryBundle"

const [LAURELS, PLANS] = [1, 2]
const [FILM, BUNDLE] = [1, 2]
const [diamond, box, idea, scroll, whistle] = [2, 1001, 1038, 1012, 1013]

/** What has to be paid for comes last: it holds nobody back. */
const steps: [condition: [number, number], reward: [number, number][], way?: number[]][] = [
  [[PLANS, 1], [[idea, 20]]],
  [
    [LAURELS, 20],
    [
      [diamond, 50],
      [scroll, 3],
    ],
  ],
  [[PLANS, 4], [[whistle, 10]]],
  [
    [LAURELS, 60],
    [
      [diamond, 100],
      [idea, 60],
    ],
  ],
  [
    [PLANS, 8],
    [
      [diamond, 200],
      [scroll, 20],
    ],
  ],
  [
    [PLANS, 10],
    [
      [diamond, 400],
      [box, 200],
    ],
  ],
  [[PLANS, 10], [[diamond, 100]], [FILM]],
  [[PLANS, 10], [], [BUNDLE, VICTORY_BUNDLE]],
]

export default steps.map(([condition, reward, get_way = []], i) => ({ id: i + 1, condition, reward, get_way }))
