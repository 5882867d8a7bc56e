import type { ActivityType } from "../../../config/contract/activities"
import type { ActivityInfo } from "./ActivityDefine"

/** Returns the number of things to do in an activity, without its tasks. */
type Count = (activity: ActivityInfo) => number

export const redCounts = new Map<number, Count>()

/** Sets how the red dot of an activity is counted. Events with a hub use `hubRedPaths` instead. */
export function countActivityRed(type: ActivityType, count: Count): void {
  redCounts.set(type, count)
}

/** The paths of all red dots on a hub, by the activity type of the hub. The icon shows their sum. */
export const hubRedPaths = new Map<number, readonly string[]>()
