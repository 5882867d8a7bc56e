import { Texts } from "../../../../build/generated/texts"
import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"
import { ActivityState, type ActivityType } from "../framework/ActivityDefine"

/** Events keep the calendar of the device or of the server. */
export type Zone = "device" | "server"

export function dateIn(zone: Zone, seconds: number): CalendarTime {
  return zone === "server" ? TimeUtil.ServerDate(seconds * 1000) : TimeUtil.DeviceDate(seconds * 1000)
}

/** A day as players write it. */
export function dayText(zone: Zone, seconds: number): string {
  return TimeUtil.formatDate(dateIn(zone, seconds), GetLanguage(Texts.MonthAndDay))
}

/** A day and time as players write them. */
export function momentText(zone: Zone, seconds: number): string {
  return TimeUtil.formatDate(dateIn(zone, seconds), GetLanguage(Texts.MMDdHhMm))
}

/** Why something isn't on sale: the day on which its activity opens, or that time is up. Nothing while it is open. */
export function openingDay(type: ActivityType): string {
  const { state, state_time } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  if (state === ActivityState.Open) return ""
  if (state !== ActivityState.Preview) return GetLanguage(Texts.TimeIsUp)
  const opens = state_time?.get(ActivityState.Open)?.start_time ?? 0
  return TimeUtil.formatDate(dateIn("device", opens), GetLanguage(Texts.MonthAndDayOfAnnouncement))
}
