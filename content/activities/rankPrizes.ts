type Amounts = readonly (readonly [gtid: number, count: number])[]

/** The rows of `Activity_rank_reward`: what an activity's round group gives the first, the second and third, and so on. */
export const rankPrizes = (
  type: number,
  group_id: number,
  prizes: readonly (readonly [from: number, to: number, goods: Amounts])[],
) =>
  prizes.map(([from, to, rank_reward], i) => ({
    id: type * 100 + i + 1,
    type,
    group_id,
    rank_range: [from, to],
    rank_reward,
  }))
