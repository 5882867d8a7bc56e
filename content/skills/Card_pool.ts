import { levels } from "../curve"

const TOP = 10
const BEST = 7

/** Of 10000 draws, how many bring each quality above the plainest at a level. */
function better(level: number): number[] {
  return [3000, 800, 150, 40, 9, 1].map((weight, i) => Math.round(weight * (1 + (i + 1) * 0.1 * (level - 1))))
}

/** The plainest quality of each pool: skills begin a step above pets. */
const pools = [
  [1, 2],
  [2, 1],
] as const

/** Each pool's chances by quality. Its level grows with the draws made. */
export default pools.flatMap(([type, plainest]) =>
  levels(TOP, level => {
    const rest = better(level).slice(0, BEST - plainest)
    const plain = 10000 - rest.reduce((sum, weight) => sum + weight, 0)
    return {
      type,
      level,
      num: level < TOP ? 60 * level ** 2 : 0,
      group: levels(BEST, quality => [quality, quality < plainest ? 0 : [plain, ...rest][quality - plainest]!]),
    }
  }),
)
