import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"
import { ActivityState, type ActivityType } from "../framework/ActivityDefine"

/** How a day and month are written, and how with the time. */
const [DAY, MOMENT] = [201234, 300056]

/** Events keep the calendar of the device or of the server. */
export type Zone = "device" | "server"

export function dateIn(zone: Zone, seconds: number): CalendarTime {
  return zone === "server" ? TimeUtil.ServerDate(seconds * 1000) : TimeUtil.DeviceDate(seconds * 1000)
}

/** A day as players write it. */
export function dayText(zone: Zone, seconds: number): string {
  return TimeUtil.formatDate(dateIn(zone, seconds), GetLanguage(DAY))
}

/** A day and time as players write them. */
export function momentText(zone: Zone, seconds: number): string {
  return TimeUtil.formatDate(dateIn(zone, seconds), GetLanguage(MOMENT))
}

/** The day on which an activity opens, while it is only announced. */
export function openingDay(type: ActivityType): string {
  const { state, state_time } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  return state === ActivityState.Preview ? dayText("device", state_time?.get(ActivityState.Open)?.start_time ?? 0) : ""
}
