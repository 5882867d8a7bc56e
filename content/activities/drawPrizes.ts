export interface Prize {
  goods: readonly [gtid: number, count: number]
  weight: number
  /** 1 and 4 are grand, 2 is fine, 3 plain; 5 is sure after some draws. */
  quality: number
  /** It has a screen to itself when it is won. */
  isShown?: boolean
  /** How many of it a player can win. */
  num?: number
  /** The draw that brings it for sure. */
  sure?: number
}

/** The rows of `Mount_draw` for the ring of an activity's round group, in the order of the ring. */
export const drawPrizes = (type: number, group_id: number, prizes: readonly Prize[]) =>
  prizes.map(({ goods, weight, quality, isShown, num = 0, sure = 0 }, i) => ({
    id: type * 100 + i + 1,
    type,
    group_id,
    reward: goods,
    weight,
    quality,
    num,
    guaranteed: sure,
    order: i + 1,
    is_jackpot: i ? 0 : 1,
    goods_type: isShown ? 5 : 0,
  }))

/** The rows of `Mount_draw_cumulative_times`: what so many draws bring. */
export const drawSteps = (
  type: number,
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
