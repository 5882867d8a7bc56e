/** The basic amount of goods that are given in larger numbers than 1. */
const amounts: Readonly<Record<number, number>> = {
  ...{ 2: 100, 1001: 10, 1012: 5, 1013: 5, 1017: 50, 1008: 20 },
  // The coins of festivals.
  ...{ 1035: 10, 1041: 10, 1056: 10, 1059: 10, 1149: 10, 1154: 10, 1912: 10 },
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
      high_reward: [of(paid, 2), [2, 50 * times]],
      middle_reward: second ? [of(second, 3)] : [],
    }
  })
