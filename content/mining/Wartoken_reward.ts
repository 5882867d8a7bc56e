import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"
import { levels, ROUND_EXPERIENCE, rounds } from "./rules"

/** One level to begin with, and one for each round that is cleared. */
export default passLevels(14, 1 + levels.length * rounds.length, ROUND_EXPERIENCE, {
  free: [Goods.Box, Goods.Whetstone, Goods.Scroll, Goods.Oats, Goods.Whistle],
  paid: [Goods.Whetstone, Goods.Scroll, Goods.Diamond, Goods.Whistle, Goods.Box],
}).map(row => (row.level === 1 ? { ...row, reward: [], high_reward: [] } : row))
