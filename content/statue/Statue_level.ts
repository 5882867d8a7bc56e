import { levels, tidy } from "../curve"

const TOP = 15
/** Sum of the chances, which are in units of 0.001 %. */
const ALL = 100_000

/** Returns the chance of each quality. Higher levels add better qualities and make the lower ones rarer. */
function chances(level: number): number[][] {
  const best = Math.min(9, 3 + Math.floor(level / 2))
  const weights = Array.from({ length: best }, (_, i) => 3 ** -Math.abs(i - 0.35 * (level - 1)))
  const sum = weights.reduce((total, weight) => total + weight, 0)
  return weights.map((weight, i) => [i + 1, Math.max(1, Math.round((ALL * weight) / sum))])
}

export default levels(TOP, level => ({
  level,
  expend: tidy(60 * (level - 1) * level * 1.19 ** (level - 1)),
  pro_quality: chances(level),
  power: 20 * level,
}))
