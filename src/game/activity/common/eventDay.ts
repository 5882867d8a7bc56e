import { TimeUtil } from "../../../core/util/TimeUtil"
import { ActivityState, type ActivityType } from "../framework/ActivityDefine"

/** Which day of an event it is, from 1; a new one begins at the server's midnight. 0 where none runs. */
export function eventDay(type: ActivityType): number {
  const start = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)?.start_time
  if (!start) return 0
  return TimeUtil.getDeltaDays(start * 1000, TimeUtil.serverTime * 1000) + 1
}
