import type { V2 } from "./V2"

/** Calculations rounded to four decimals, so that fights have the same result on all devices. */
export const FixMath = {
  /** Rounds to four decimals, and halves away from zero. */
  round(x: number): number {
    return x > 0 ? Math.floor(x * 10000 + 0.5) / 10000 : Math.ceil(x * 10000 - 0.5) / 10000 + 0
  },

  /** Rounds to four decimals, then down to a whole number. */
  roundInt(x: number): number {
    return Math.floor(FixMath.round(x))
  },

  distanceX(a: V2, b: V2): number {
    return FixMath.round(Math.abs(a.x - b.x))
  },

  clamp(x: number, low: number, high: number): number {
    if (low > high) return FixMath.clamp(x, high, low)
    return x < low ? low : x > high ? high : x
  },

  clamp01(x: number): number {
    return x < 0 ? 0 : x > 1 ? 1 : x
  },

  lerp(a: number, b: number, t: number): number {
    return FixMath.round(a + FixMath.round(FixMath.round(b - a) * t))
  },
}
