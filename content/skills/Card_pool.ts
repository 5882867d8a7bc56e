import { levels } from "../curve"

const TOP = 10

/** Each pool's chances by quality, in parts of 10000. Its level grows with the draws made. */
export default [1, 2].flatMap(type =>
  levels(TOP, level => {
    const weights = [6000, 3000, 800, 150, 40, 9, 1].map((weight, i) =>
      Math.round(weight * (1 + (i - 1) * 0.08 * level)),
    )
    return {
      ...{ type, level, num: level < TOP ? 60 * level ** 2 : 0 },
      group: weights.map((weight, i) => [i + 1, Math.max(1, weight)]),
    }
  }),
)
