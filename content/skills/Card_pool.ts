import { levels } from "../curve"

const TOP = 10
const MAX_QUALITY = 7

/** Returns the weights of the qualities above the lowest one at a level, in parts of 10000. */
function higherWeights(level: number): number[] {
  return [3000, 800, 150, 40, 9, 1].map((weight, i) => Math.round(weight * (1 + (i + 1) * 0.1 * (level - 1))))
}

/** The lowest quality of each pool. */
const pools = [
  [1, 2],
  [2, 1],
] as const

/** The weights of the qualities at each level of a pool. `num`: total draws that end the level. */
export default pools.flatMap(([type, lowest]) =>
  levels(TOP, level => {
    const rest = higherWeights(level).slice(0, MAX_QUALITY - lowest)
    const plain = 10000 - rest.reduce((sum, weight) => sum + weight, 0)
    return {
      type,
      level,
      num: level < TOP ? 60 * level ** 2 : 0,
      group: levels(MAX_QUALITY, quality => [quality, quality < lowest ? 0 : [plain, ...rest][quality - lowest]!]),
    }
  }),
)
