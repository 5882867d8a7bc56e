import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"
import { levels, ROUND_EXPERIENCE, rounds } from "./rules"

/** Players start at level 1 and reach one more level with each round that they clear. */
export default passLevels(14, 1 + levels.length * rounds.length, ROUND_EXPERIENCE, {
  free: [Goods.Box, Goods.Whetstone, Goods.Scroll, Goods.Oats, Goods.Whistle],
  paid: [Goods.Whetstone, Goods.Scroll, Goods.Diamond, Goods.Whistle, Goods.Box],
}).map(row => (row.level === 1 ? { ...row, reward: [], high_reward: [] } : row))
