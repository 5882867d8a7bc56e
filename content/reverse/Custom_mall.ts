/*
 * Fills the step bundles by price: a price of 5 means 500 diamonds as regular reward and 300 bones
 * among the custom ones.
 */
import { Goods } from "../../build/generated/goods"
import { stepBundles } from "./stepBundles"

export default stepBundles.map(({ id, price }) => ({
  id,
  regular_reward: [[Goods.Diamond, 100 * price]],
  custom_reward: [
    [
      1,
      [
        [Goods.Bone, 60 * price],
        [Goods.Box, 80 * price],
        [Goods.Scroll, 10 * price],
        [Goods.Whistle, 10 * price],
      ],
    ],
  ],
}))
