import type { Reward } from "../../../../build/generated/messages"

/** Time until the first prize. These times are in tenths of a millisecond, so that sums stay exact. */
const FIRST = 500
/** Time before and after a rare prize. */
const RARE = 7000
/** Time before and after any other prize. */
const COMMON = 85
const MILLISECOND = 10
const ALWAYS_RARE = 6
const RARE_WHEN_NEW = 4

/** Whether there is a pause before and after a prize. */
export function isRare(quality: number, isNew: boolean): boolean {
  return quality >= ALWAYS_RARE || (quality >= RARE_WHEN_NEW && isNew)
}

/** Returns the seconds after which each prize is revealed. There are pauses around rare ones. */
export function revealTimes(rewards: readonly Reward[], marks: Readonly<Record<number, true>>): number[] {
  let time = 0
  return rewards.map(({ gtid }, i) => {
    const quality = configGoods.getDataByKey(gtid)?.quality ?? 0
    const step = isRare(quality, gtid in marks) ? RARE : COMMON
    time += i ? step : FIRST
    time -= time % MILLISECOND
    const shown = time / 10000
    time += step
    return shown
  })
}
