import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"

/** The current day of an event, from 1. Days begin at midnight in server time. Returns 0 if the event isn't running. */
export function eventDay(type: ActivityType): number {
  const start = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)?.start_time
  if (!start) return 0
  return TimeUtil.getDeltaDays(start * 1000, TimeUtil.serverTime * 1000) + 1
}
