import type { ActivityInfo } from "./ActivityDefine"

/** What there is to do in an activity besides its tasks. */
type Count = (activity: ActivityInfo) => number

export const countByType = new Map<number, Count>()

/** Each event enters its own; it calls `UpdateMainRedByActType` whenever the count may have changed. */
export function countActivityRed(type: number, count: Count): void {
  countByType.set(type, count)
}
