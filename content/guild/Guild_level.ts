import { levels, tidy } from "../curve"

const top = 15

/** Each level takes longer, and has room for more members and more help. */
export default levels(top, level => ({
  level,
  exp: level < top ? tidy(2500 * 1.35 ** (level - 1)) : 0,
  max_num: 24 + 2 * level,
  // In a day; members who all give once reach about half of it.
  max_exp: 5000 + 1000 * level,
  help_limit: 4 + level,
}))
