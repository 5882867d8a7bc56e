/*
 * Defines one bundle with a fixed reward of 500 diamonds and two numbered groups, each offering
 * two kinds of goods.
 */
import { Goods } from "../../build/generated/goods"
import { VICTORY_BUNDLE } from "./victoryBundle"

export default [
  {
    id: VICTORY_BUNDLE,
    regular_reward: [[Goods.Diamond, 500]],
    custom_reward: [
      [
        1,
        [
          [Goods.Scroll, 50],
          [Goods.Whistle, 50],
        ],
      ],
      [
        2,
        [
          [Goods.Box, 400],
          [Goods.Pickaxe, 300],
        ],
      ],
    ],
  },
]
