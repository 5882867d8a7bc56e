/*
 * Builds the 30 levels of pass 1, whose free and paid goods repeat in cycles of five.
 */
import { Goods } from "../../build/generated/goods"

const free = [
  [Goods.Box, 15],
  [Goods.Hourglass, 3],
  [Goods.Scroll, 3],
  [Goods.Box, 15],
  [Goods.Whistle, 10],
]
/**
 * Needs five entries like `free`, because `i % 5` indexes both.
 */
const paid = [Goods.Scroll, Goods.QuarryKey, Goods.Whistle, Goods.Hourglass, Goods.Feather]

/** Every fifth level has larger rewards. */
export default Array.from({ length: 30 }, (_, i) => {
  // True for the levels 5, 10 and so on, as `i` starts at 0.
  const isRich = i % 5 === 4
  return {
    id: 1,
    level: i + 1,
    exp: 100,
    reward: [free[i % 5]!],
    high_reward: [
      [Goods.Diamond, isRich ? 200 : 60],
      [paid[i % 5]!, isRich ? 10 : 4],
    ],
    middle_reward: [[Goods.Diamond, isRich ? 300 : 100], ...(isRich ? [[Goods.Box, 50]] : [])],
  }
})
