import { FixMath } from "../../base/FixMath"
import type { V2 } from "../../base/V2"
import { ObjectUtil } from "./ObjectUtil"

const COUNT_SUFFIXES = ["", "", "K", "M", "B"]

/** Random numbers and calculations for screens and mini-games. Fights have their own seeded random numbers. */
export const MathUtil = {
  /** Returns a random integer from `min` to `max - 1`. */
  getRandomInt(min = 0, max = 1): number {
    return Math.floor(MathUtil.random(min, max))
  },

  random(min = 0, max = 1): number {
    return Math.random() * (max - min) + min
  },

  /** Returns an integer from 0 to `n`, always the same for the same seed. */
  getPseudoRandomInt(seed: number, n: number): number {
    return Math.ceil((((9301 * seed + 49297) % 233280) / 233280) * n)
  },

  /** Returns n different integers from 0 to m - 1, or all m of them if n is greater. */
  getRandomNFromM(m: number, n: number): number[] {
    const drawn = new Set<number>()
    while (drawn.size < n && drawn.size < m) drawn.add(MathUtil.getRandomInt(0, m))
    return [...drawn]
  },

  /** Returns a random index by weight. If `total` exceeds the sum of the weights, it can return the list's length. */
  getWeightRandIndex(weights: readonly number[], total: number): number {
    const drawn = Math.floor(Math.random() * total)
    let sum = 0
    const index = weights.findIndex(weight => {
      sum += weight
      return drawn < sum
    })
    return index < 0 ? weights.length : index
  },

  getDistanceX(a: Readonly<V2>, b: Readonly<V2>): number {
    return Math.abs(a.x - b.x)
  },

  /** Returns a shuffled deep copy. */
  rand<T>(list: readonly T[]): T[] {
    return ObjectUtil.shuffle(ObjectUtil.clone([...list]))
  },

  angleToRadian(degrees: number): number {
    return (degrees * Math.PI) / 180
  },

  /** Adds decimals without rounding errors: 0.1 + 0.2 is 0.3. */
  addSafely(a: number, b: number): number {
    const factor = 10 ** Math.max(decimals(a), decimals(b))
    return (a * factor + b * factor) / factor
  },

  simulationUUID(): string {
    const digits = (runs: number) => {
      let text = ""
      for (let i = 0; i < runs; i++)
        text += Math.floor(65536 * (1 + Math.random()))
          .toString(16)
          .slice(1)
      return text
    }
    return [2, 1, 1, 1, 3].map(digits).join("-")
  },

  /** Rounds a count down to thousands, millions or billions: "31K", "5000K". */
  formatNum(value: number): string {
    if (value <= 0) return "0"
    const step = FixMath.clamp(Math.floor(Math.log(value) / Math.log(1000) + 0.5), 0, 4)
    return Math.floor(value / 1000 ** Math.max(step - 1, 0)) + COUNT_SUFFIXES[step]!
  },
}

function decimals(value: number): number {
  return String(value).split(".")[1]?.length ?? 0
}
