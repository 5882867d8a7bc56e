import type { ActivityType } from "../../src/config/contract/activities"

export interface Prize {
  goods: readonly [gtid: number, count: number]
  weight: number
  /** 1 and 4: great, 2: fine, 3: plain, 5: the grand prize, which is guaranteed after a number of draws. */
  quality: number
  /** Whether a screen of its own presents the prize when it is won. */
  isShown?: boolean
  /** Whether it also counts as one of the best prizes if no screen presents it. The first prize always does. */
  isBest?: boolean
  /** How often a player can win a limited prize. */
  num?: number
  /** The number of the draw that is guaranteed to give the prize. */
  sure?: number
}

/** The rows of `Mount_draw` for an activity's round group, in the order of the ring. */
export const drawPrizes = (type: ActivityType, group_id: number, prizes: readonly Prize[]) =>
  prizes.map(({ goods, weight, quality, isShown, isBest, num = 0, sure = 0 }, i) => ({
    id: type * 100 + i + 1,
    type,
    group_id,
    reward: goods,
    weight,
    quality,
    num,
    guaranteed: sure,
    order: i + 1,
    is_jackpot: Number(!i || !!isBest),
    goods_type: isShown ? 5 : 0,
  }))

/** The rows of `Mount_draw_cumulative_times`: the rewards for numbers of draws. */
export const drawSteps = (
  type: ActivityType,
  group_id: number,
  steps: readonly (readonly [draws: number, gtid: number, count: number])[],
) =>
  steps.map(([cumulative_times, ...reward], i) => ({
    id: type * 100 + i + 1,
    type,
    group_id,
    cumulative_times,
    reward,
  }))
