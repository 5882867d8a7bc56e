import { Goods } from "../../build/generated/goods"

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

/** What a festival gives its best guests: besides what all of them give, something of its own for the first three. */
export const festivalPrizes = (type: number, group: number, own: number, [first, next]: readonly [number, number]) =>
  rankPrizes(type, group, [
    [1, 1, [...shared(2000), [own, first]]],
    [2, 3, [...shared(1200), [own, next]]],
    [4, 10, shared(800)],
    [11, 50, shared(400)],
    [51, 100, shared(200)],
  ])

/** Letters come when the event is over: nothing in them is only of use there. */
const shared = (diamonds: number): Amounts => [
  [Goods.Diamond, diamonds],
  [Goods.Scroll, diamonds / 20],
  [Goods.Box, diamonds / 10],
]
