/*
 * Describes the five levels of the mining event.
 */
import { bosses, levels, rounds, soldIn } from "./rules"

const boardRows = [2, 3, 3, 4, 4]

/**
 * Rounds are numbered on across levels, like `group` in `Mining_config`. Level 3 sells pickaxes of
 * level 5.
 */
export default levels.map(level => ({
  id: level,
  group: 1,
  round: rounds.map(round => rounds.length * (level - 1) + round + 1),
  condition: [1, 2, 2, 3, 3],
  buy: soldIn(level),
  gift: [soldIn(level), soldIn(level) + 1],
  open_time: level,
  mining_row: boardRows[level - 1],
  boss: bosses[level - 1],
  boss_size: 200,
}))
