import { levels, tidy } from "../curve"

/** The experience from one level to the next. It takes minutes at first and days at the end. */
const step = (level: number) => tidy(40 * level ** 1.7 * 1.02 ** Math.max(0, level - 50))

let total = 0

export default levels(150, level => {
  if (level > 1) total += step(level - 1)
  return {
    level,
    expend: total,
    num: Math.min(10, 1 + Math.floor(level / 10)),
    pvp_injury_reduce: 32000 + 340 * level,
  }
})
