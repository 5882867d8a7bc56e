import { levels } from "../curve"

const TOP = 10

/** Of 10000 draws, how many bring each quality from 2 on at a level; all the others are plain. */
function better(level: number): number[] {
  return [3000, 800, 150, 40, 9, 1].map((weight, i) => Math.round(weight * (1 + (i + 1) * 0.1 * (level - 1))))
}

/** Each pool's chances by quality. Its level grows with the draws made. */
export default [1, 2].flatMap(type =>
  levels(TOP, level => {
    const rest = better(level)
    const plain = 10000 - rest.reduce((sum, weight) => sum + weight, 0)
    return {
      type,
      level,
      num: level < TOP ? 60 * level ** 2 : 0,
      group: [plain, ...rest].map((weight, i) => [i + 1, weight]),
    }
  }),
)
