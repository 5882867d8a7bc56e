import { FixMath } from "../../base/FixMath"

const { round, roundInt } = FixMath

/**
 * The only random number generator of a fight. `randomInt` and `getRand` use different formulas with the same state, so
 * each call changes the results of all later ones. With a timestamp in milliseconds as the seed, products exceed the
 * range of exact integers. The rounding errors are part of the sequence: keep the order of the operations.
 */
export class FixRandom {
  private _seed = 9

  constructor(seed?: number | string) {
    if (seed !== undefined) this.seed = seed
  }

  get seed(): number {
    return this._seed
  }

  set seed(seed: number | string) {
    this._seed = roundInt(Number(seed))
  }

  /** Returns an integer from `min` to `max` − 1. Doesn't change the state if both are equal. */
  randomInt(min = 1, max = 10): number {
    if (min === max) return min
    this._seed = roundInt(9301 * this._seed + 49297) % 233280
    const value = roundInt(Math.floor(round(round(this._seed / 233280) * (max - min))) + min)
    return value >= max ? max - 1 : value
  }

  /** Returns a number from 0 to `a` or, if `b` is given, from `a` to `b`. Returns 0 if `b` is 0. */
  random(a = 1, b?: number): number {
    const value = round(round(this.getRand()) * (b ? round(b - a) : (b ?? a)))
    return round(b ? value + a : value)
  }

  /** Returns a number from 0 to below 1. */
  getRand(): number {
    const t = roundInt(roundInt(13 * this._seed) + 147)
    this._seed = round(t - round(256 * Math.floor(round(t / 256))))
    return round(this._seed / 256)
  }

  /** Returns a random index by weight. If `total` exceeds the sum of the weights, it can return `weights.length`. */
  getWeightRandIndex(weights: readonly number[], total: number): number {
    const draw = this.randomInt(0, total)
    let sum = 0
    for (let i = 0; i < weights.length; i++) {
      sum += weights[i]!
      if (draw < sum) return i
    }
    return weights.length
  }
}
