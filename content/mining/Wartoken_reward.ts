import { passLevels } from "../passes/passLevels"
import { levels, ROUND_EXPERIENCE, rounds } from "./rules"

const [diamond, box, scroll, whistle, whetstone, oats] = [2, 1001, 1012, 1013, 1017, 1008]

/** One level to begin with, and one for each round that is cleared. */
export default passLevels(14, 1 + levels.length * rounds.length, ROUND_EXPERIENCE, {
  free: [box, whetstone, scroll, oats, whistle],
  paid: [whetstone, scroll, diamond, whistle, box],
}).map(row => (row.level === 1 ? { ...row, exp: 0, reward: [], high_reward: [] } : row))
