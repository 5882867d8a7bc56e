import { Goods } from "../../build/generated/goods"
import type { ActivityType } from "../../src/config/contract/activities"

type Amounts = readonly (readonly [gtid: number, count: number])[]

/** The rows of `Activity_rank_reward` for an activity's round group. `prizes` are ranges of ranks with their goods. */
export const rankPrizes = (
  type: ActivityType,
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

/** The prizes of a festival by rank. The first three also get goods of the festival, `own`. */
export const festivalPrizes = (
  type: ActivityType,
  group: number,
  own: number,
  [first, next]: readonly [number, number],
) =>
  rankPrizes(type, group, [
    [1, 1, [...shared(2000), [own, first]]],
    [2, 3, [...shared(1200), [own, next]]],
    [4, 10, shared(800)],
    [11, 50, shared(400)],
    [51, 100, shared(200)],
  ])

/** Prizes that all festivals give. They arrive after the end of the event, so they contain none of its goods. */
const shared = (diamonds: number): Amounts => [
  [Goods.Diamond, diamonds],
  [Goods.Scroll, diamonds / 20],
  [Goods.Box, diamonds / 10],
]
