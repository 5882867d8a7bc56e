import type { Reward } from "../../../../build/generated/messages"

/** In tenths of a millisecond, so that sums stay exact. */
const [FIRST, BEAT, QUICK] = [500, 7000, 85]
const MILLISECOND = 10
const ALWAYS_RARE = 6
const RARE_WHEN_NEW = 4

/** Whether a prize earns a beat of waiting. */
export function isRare(quality: number, isNew: boolean): boolean {
  return quality >= ALWAYS_RARE || (quality >= RARE_WHEN_NEW && isNew)
}

/** When each prize shows, in seconds: common ones in a quick row, rare ones with a pause around them. */
export function revealTimes(rewards: readonly Reward[], marks: Readonly<Record<number, true>>): number[] {
  let time = 0
  return rewards.map(({ gtid }, i) => {
    const quality = configGoods.getDataByKey(gtid)?.quality ?? 0
    const step = isRare(quality, gtid in marks) ? BEAT : QUICK
    time += i ? step : FIRST
    time -= time % MILLISECOND
    const shown = time / 10000
    time += step
    return shown
  })
}
