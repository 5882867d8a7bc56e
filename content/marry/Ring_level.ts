import { levels, tidy } from "../curve"

const TOP = 60
/** The levels that unlock a look. */
const looks = [1, 11, 26, 46]

export default levels(TOP, level => ({
  level,
  expend_exp: tidy(4 * (level - 1) ** 1.6),
  attr: [
    [3001, 10 * level],
    [3002, 14 * level],
    [3024, 10 * level],
  ],
  // Grows every ten levels.
  base_skill: [[7790, Math.ceil(level / 10)]],
  unlock: looks.indexOf(level) + 1,
  power: 4 * level,
}))
