import type { ActivityInfo } from "./ActivityDefine"

/** What there is to do in an activity besides its tasks. */
type Count = (activity: ActivityInfo) => number

export const countByType = new Map<number, Count>()

/** Each event without a hub enters its own. */
export function countActivityRed(type: number, count: Count): void {
  countByType.set(type, count)
}

/** By the activity whose hub it is: the paths of all dots on it. They are what its icon counts. */
export const dotsOfHub = new Map<number, readonly string[]>()
