import { Texts } from "../../../../build/generated/texts"
import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"

/** The time zone in which an event counts days. */
export type Zone = "device" | "server"

export function dateIn(zone: Zone, seconds: number): CalendarTime {
  return zone === "server" ? TimeUtil.ServerDate(seconds * 1000) : TimeUtil.DeviceDate(seconds * 1000)
}

/** A day in the format of the player's language. */
export function dayText(zone: Zone, seconds: number): string {
  return TimeUtil.formatDate(dateIn(zone, seconds), GetLanguage(Texts.MonthAndDay))
}

/** A day and time in the format of the player's language. */
export function momentText(zone: Zone, seconds: number): string {
  return TimeUtil.formatDate(dateIn(zone, seconds), GetLanguage(Texts.DateAndTime))
}

/** The text that says when a closed activity opens, or that it is over. Empty while it is open. */
export function openingDay(type: ActivityType): string {
  const { state, state_time } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  if (state === ActivityState.Open) return ""
  if (state !== ActivityState.Preview) return GetLanguage(Texts.TimeIsUp)
  const opens = state_time?.get(ActivityState.Open)?.start_time ?? 0
  return dayText("device", opens)
}
