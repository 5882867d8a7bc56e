import { Goods } from "../../build/generated/goods"

/** The basic amount of goods that are given in larger numbers than 1. */
const amounts: Readonly<Record<number, number>> = {
  [Goods.Diamond]: 100,
  [Goods.Box]: 10,
  [Goods.Scroll]: 5,
  [Goods.Whistle]: 5,
  [Goods.Whetstone]: 50,
  [Goods.Oats]: 20,
  // The currencies of event stores.
  [Goods.PaperClip]: 10,
  [Goods.Mooncake]: 10,
  [Goods.Marble]: 10,
  [Goods.MidnightSweet]: 10,
  [Goods.WaterLily]: 10,
  [Goods.WrappedSweet]: 10,
  [Goods.CherryBlossom]: 10,
}

interface Tracks {
  /** The goods of the levels in turn. Every fifth level has three times the amount. */
  free: readonly number[]
  paid: readonly number[]
  second?: readonly number[]
}

/** Returns the rows of `Wartoken_reward` for a pass with `count` levels of `exp` experience each. */
export const passLevels = (id: number, count: number, exp: number, { free, paid, second }: Tracks) =>
  Array.from({ length: count }, (_, i) => {
    const times = i % 5 === 4 ? 3 : 1
    const of = (goods: readonly number[], more: number) => {
      const gtid = goods[i % goods.length]!
      return [gtid, (amounts[gtid] ?? 1) * times * more]
    }
    return {
      id,
      level: i + 1,
      exp,
      reward: [of(free, 1)],
      high_reward: [of(paid, 2), [Goods.Diamond, 50 * times]],
      middle_reward: second ? [of(second, 3)] : [],
    }
  })
