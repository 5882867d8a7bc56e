import { VICTORY_BUNDLE } from "./victoryBundle"

const [diamond, box, pickaxe, scroll, whistle] = [2, 1001, 4001, 1012, 1013]

export default [
  {
    id: VICTORY_BUNDLE,
    regular_reward: [[diamond, 500]],
    custom_reward: [
      [
        1,
        [
          [scroll, 50],
          [whistle, 50],
        ],
      ],
      [
        2,
        [
          [box, 400],
          [pickaxe, 300],
        ],
      ],
    ],
  },
]
