import { Goods } from "../../build/generated/goods"
import { levels, tidy } from "../curve"

const TOP = 30

/** Returns the weight of each quality in parts of 10000: a bell curve whose centre rises with the level of the box. */
function chances(level: number): number[][] {
  const middle = 0.8 + 0.26 * level
  const weights = levels(10, quality => Math.exp(-(((quality - middle) / 1.15) ** 2)))
  const sum = weights.reduce((total, weight) => total + weight, 0)
  const parts = weights.map((weight, i): [number, number] => [i + 1, Math.round((10000 * weight) / sum)])
  const common = parts.reduce((most, part) => (part[1] > most[1] ? part : most))
  common[1] += 10000 - parts.reduce((total, [, weight]) => total + weight, 0)
  return parts.filter(([, weight]) => weight)
}

/** The gold for each part of an upgrade. From level 16 on, it grows as fast as the income. */
const priceOf = (level: number) => tidy(100 * level ** 2.6 * 1.45 ** Math.max(0, level - 16))

export default levels(TOP, level => ({
  level,
  expend: level < TOP ? levels(2 + Math.floor(level / 3), () => [Goods.Gold, priceOf(level)]) : [],
  pro_quality: chances(level),
  time: level < TOP ? tidy(35 * level ** 2 * (1 + (level / 8) ** 2.2)) : 0,
  ticketprob: 300,
  ticketmax: 5,
  skin: Math.ceil(level / 6),
}))
