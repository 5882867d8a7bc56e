import { FixMath } from "./FixMath"

const LIMB_MASK = 0x2b5d7a13
const LIMB = 1_000_000_000

/** A large number in a table, stored as groups of nine digits (limbs), lowest first, each XORed with a mask. */
export class BigNumber {
  constructor(private readonly _nums: readonly number[]) {}

  toNumber(): number {
    const nums = this._nums
    if (!nums.length) return 0
    let value = nums[0]! ^ LIMB_MASK
    let scale = LIMB
    for (let i = 1; i < nums.length; i++) {
      value = FixMath.roundInt(value + FixMath.roundInt((nums[i]! ^ LIMB_MASK) * scale))
      scale = FixMath.roundInt(scale * LIMB)
    }
    return value
  }

  /** Converts an integer to the format of the tables. */
  static toLimbs(value: number): number[] {
    const limbs: number[] = []
    for (let rest = BigInt(value); rest > 0n || !limbs.length; rest /= 1_000_000_000n)
      limbs.push(Number(rest % 1_000_000_000n) ^ LIMB_MASK)
    return limbs
  }
}
