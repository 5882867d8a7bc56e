import { Goods } from "../../build/generated/goods"

/** The progress that each level needs: the hero's level for the first fund, opened boxes for the second. */
const goalsOfFunds = [
  [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 60, 70],
  [50, 150, 300, 500, 800, 1200, 1800, 2500, 3500, 5000, 7000, 10_000],
]

export default goalsOfFunds.flatMap((goals, fund) =>
  goals.map((goal, i) => ({
    id: fund + 1,
    level: i + 1,
    condition: [0, 0, goal],
    reward: [fund ? [Goods.Hourglass, 1 + Math.floor(i / 3)] : [Goods.Box, 5 * (i + 1)]],
    mid_reward: [
      [Goods.Diamond, 60 + 10 * i],
      [fund ? Goods.Whistle : Goods.Scroll, 2 + Math.floor(i / 2)],
    ],
    high_reward: [
      [Goods.Diamond, 150 + 30 * i],
      [Goods.Box, 20 + 10 * i],
    ],
  })),
)
