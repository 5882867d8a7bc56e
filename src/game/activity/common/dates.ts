import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"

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
