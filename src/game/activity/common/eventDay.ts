import { TimeUtil } from "../../../core/util/TimeUtil"
import { ActivityState, type ActivityType } from "../framework/ActivityDefine"

const DAY = 86_400

/** Which day of an event it is, from 1; a new one begins at the server's midnight. */
export function eventDay(type: ActivityType): number {
  const start = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)?.start_time ?? 0
  const { year, month, day } = TimeUtil.ServerDate(start * 1000)
  return Math.floor((TimeUtil.serverTime - TimeUtil.getLocalTimeToUTC8(year, month, day)) / DAY) + 1
}
