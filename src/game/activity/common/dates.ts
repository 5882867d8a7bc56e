import { Texts } from "../../../../build/generated/texts"
import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"
import { ActivityState, type ActivityType } from "../framework/ActivityDefine"

/** How a day and month are written, how with the time, and how on what isn't on sale yet. */
const [DAY, MOMENT, OPENS_ON] = [910000601, 300056, 201234]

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

/** Why something isn't on sale: the day on which its activity opens, or that time is up. Nothing while it is open. */
export function openingDay(type: ActivityType): string {
  const { state, state_time } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  if (state === ActivityState.Open) return ""
  if (state !== ActivityState.Preview) return GetLanguage(Texts.TimeIsUp)
  const opens = state_time?.get(ActivityState.Open)?.start_time ?? 0
  return TimeUtil.formatDate(dateIn("device", opens), GetLanguage(OPENS_ON))
}
