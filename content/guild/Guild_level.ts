import { levels, tidy } from "../curve"

const top = 15

/** Each level needs more experience, and allows more members and more helpers per request. */
export default levels(top, level => ({
  level,
  exp: level < top ? tidy(2500 * 1.35 ** (level - 1)) : 0,
  max_num: 24 + 2 * level,
  // The limit of a day. One donation by each member yields about half of it.
  max_exp: 5000 + 1000 * level,
  help_limit: 4 + level,
}))
