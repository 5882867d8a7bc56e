import { Texts } from "../../../build/generated/texts"
import { format } from "../../base/format"
import { DAY, HOUR, MINUTE, sinceMidnight, WEEK } from "../../base/seconds"
import type { ClockTime, OpenTime } from "../../config/columns"
import { platform } from "../../engine/platform"
import { textWith } from "./textWith"

/** A date and time. Months start at 1. Weekday 0 is Sunday. */
export interface CalendarTime {
  year: number
  month: number
  day: number
  weekday: number
  hour: number
  minute: number
  second: number
  millisecond: number
}

let zone = 8
let openTime = 0
let lastServerTime = 8
// The device's time when the server's time was last received, in seconds. 0 means never.
let anchor = 0

/** The server's clock, calendar functions, and texts for times. Times are in Unix seconds unless stated otherwise. */
export const TimeUtil = {
  get serverTime(): number {
    const now = deviceSeconds()
    if (anchor === 0) anchor = now
    return lastServerTime + (now - anchor)
  },

  set serverTime(seconds: number) {
    lastServerTime = seconds
    anchor = deviceSeconds()
  },

  get lastServerTime(): number {
    return lastServerTime
  },

  set heartTime(seconds: number) {
    TimeUtil.serverTime = seconds
  },

  /** In hours east of UTC. Setting it to 0 has no effect, because 0 also stands for a missing value. */
  get serverTimeZone(): number {
    return zone
  },

  set serverTimeZone(hours: number | undefined) {
    if (hours) zone = hours
  },

  get serverOpenTime(): number {
    return openTime
  },

  set serverOpenTime(seconds: number) {
    openTime = seconds
  },

  GetServerTimeZoneStr(): string {
    // Servers in UTC send a tiny number, because 0 has no effect.
    return `(UTC${zone > 0 ? "+" : ""}${Number(zone.toFixed(2))})`
  },

  /** Returns the device's time in Unix milliseconds. */
  getTimestamp(): number {
    return platform.date()
  },

  /** Returns the device's time, shifted by the difference of its time zone to the server's. */
  getLocalTime(): number {
    return Math.floor((platform.date() + platform.timeZoneOffset() * 60000 + zone * HOUR * 1000) / 1000)
  },

  getDate(): string {
    return new Date(platform.date()).toLocaleDateString()
  },

  getDay(): string {
    const { year, month, day } = TimeUtil.DeviceDate(platform.date())
    return `${year}-${month}-${day}`
  },

  /** Converts Unix milliseconds to the server's date and time. */
  ServerDate(ms: number): CalendarTime {
    return calendar(ms + zone * HOUR * 1000)
  },

  /** Converts Unix milliseconds to the device's date and time. */
  DeviceDate(ms: number): CalendarTime {
    return calendar(ms - platform.timeZoneOffset(ms) * 60000)
  },

  /** Converts the server's time from "year/month/day hour:minute:second" to Unix milliseconds. */
  getServerDateByLocalStr(text: string): number {
    const fields = /^\s*(\d+)\/(\d+)\/(\d+)\s+(\d+):(\d+):(\d+)\s*$/.exec(text)
    if (!fields) return Number.NaN
    const [year, month, day, hour, minute, second] = fields.slice(1).map(Number) as [
      number,
      number,
      number,
      number,
      number,
      number,
    ]
    return TimeUtil.getLocalTimeToUTC8(year, month, day, hour, minute, second) * 1000
  },

  /** Converts the server's date and time to Unix seconds. Despite its name, it uses the server's time zone. */
  getLocalTimeToUTC8(year: number, month: number, day: number, hour = 0, minute = 0, second = 0): number {
    return Date.UTC(year, month - 1, day, hour, minute, second) / 1000 - zone * HOUR
  },

  /** Splits a duration into seconds, minutes, hours and days. */
  getTimeData(seconds: number): [seconds: number, minutes: number, hours: number, days: number] {
    return [
      Math.floor(seconds % 60),
      Math.floor(seconds / 60) % 60,
      Math.floor(seconds / HOUR) % 24,
      Math.floor(seconds / DAY),
    ]
  },

  /** Returns the Unix milliseconds of a time on the day of `now` in the device's time zone. Hour 24: next midnight. */
  getTargetTimestamp(hour = 0, minute = 0, second = 0, now = platform.date()): number {
    const today = TimeUtil.DeviceDate(now)
    const wall = Date.UTC(today.year, today.month - 1, today.day, hour, minute, second)
    return wall + platform.timeZoneOffset(wall + platform.timeZoneOffset(now) * 60000) * 60000
  },

  /** Returns the number of days since the realm opened. The opening day is day 1. */
  getServerOpenDay(): number {
    return TimeUtil.getTimeOpenDay(openTime)
  },

  /** Returns the number of days since a time. That day is day 1. */
  getTimeOpenDay(seconds: number): number {
    return Math.floor((TimeUtil.serverTime - midnight(seconds)) / DAY + 1)
  },

  /** Returns the server's next midnight. */
  getNextDayTime(): number {
    return midnight(TimeUtil.serverTime) + DAY
  },

  /** Returns the number of the server's calendar days between two times in Unix milliseconds. */
  getDeltaDays(from: number, to: number): number {
    return Math.round((midnight(to / 1000) - midnight(from / 1000)) / DAY)
  },

  /** Returns the next occurrence of a weekday and time on the server. */
  getNextTime(weekday: number, time: ClockTime): number {
    const now = TimeUtil.serverTime
    const days = ((weekday % 7) - TimeUtil.ServerDate(now * 1000).weekday + 7) % 7
    const next = midnight(now) + days * DAY + sinceMidnight(time)
    return next < now ? next + WEEK : next
  },

  /** Returns the same as `getNextTime` as a text: "2024/3/10 20:0". */
  getFutureDateByDayTime(weekday: number, time: ClockTime): string {
    const date = TimeUtil.ServerDate(TimeUtil.getNextTime(weekday, time) * 1000)
    return `${date.year}/${date.month}/${date.day} ${date.hour}:${date.minute}`
  },

  checkOpenTime(rule: OpenTime): boolean {
    const now = TimeUtil.serverTime
    if (rule[0] === 1) {
      const [date, time] = rule[1]
      return now >= TimeUtil.getLocalTimeToUTC8(...date, ...time)
    }
    if (rule[0] === 2) {
      const { year, month, day } = TimeUtil.ServerDate((openTime + (rule[1] - 1) * DAY) * 1000)
      return now >= TimeUtil.getLocalTimeToUTC8(year, month, day, ...rule[2])
    }
    return false
  },

  /** Whether the device's time is between two dates. */
  isNowValid(startText: string, endText: string): boolean {
    const now = platform.date()
    return Date.parse(startText) < now && now < Date.parse(endText)
  },

  /** Returns "01:02:05", or "02:05" below an hour. */
  formatTimeForSecond(seconds: number): string {
    if (seconds <= 0) return "00:00:00"
    const [s, m, h, d] = TimeUtil.getTimeData(seconds)
    const hours = d * 24 + h
    return `${hours > 0 ? `${two(hours)}:` : ""}${two(m)}:${two(s)}`
  },

  /** Returns minutes and seconds without the hours: "02:05". */
  formatTimeToMS(seconds: number): string {
    if (seconds <= 0) return "00:00"
    const [s, m] = TimeUtil.getTimeData(seconds)
    return `${two(m)}:${two(s)}`
  },

  msToHMS(ms: number, separator = ":", showHours = true): string {
    const [s, m, h, d] = TimeUtil.getTimeData(ms / 1000)
    const hours = d * 24 + h
    return `${hours || showHours ? `${two(hours)}:` : ""}${two(m)}${separator}${two(s)}`
  },

  formatTimestampToMonthTime(seconds: number): string {
    return TimeUtil.formatDate(TimeUtil.DeviceDate(seconds * 1000), "MM/dd hh:mm:ss")
  },

  /** Returns a duration in words, with all units down to seconds. */
  formatTimeStringForSecond(seconds: number): string {
    const [s, m, h, d] = TimeUtil.getTimeData(Math.max(seconds, 0))
    if (d) return textWith(Texts.DaysHoursMinutesSeconds, d, h, m, s)
    if (h) return textWith(Texts.HoursMinutesSeconds, h, m, s)
    if (m) return textWith(Texts.MinutesSeconds, m, s)
    return s ? textWith(Texts.Seconds, s) : GetLanguage(Texts.ZeroSeconds)
  },

  /** Returns a duration in words, with the two largest units. */
  formatTimeStringForSecondSimply(seconds: number): string {
    const [s, m, h, d] = TimeUtil.getTimeData(Math.max(seconds, 0))
    if (d) return `${d}${GetLanguage(Texts.DayLetter)} ${h}${GetLanguage(Texts.HourLetter)}`
    if (h) return `${h}${GetLanguage(Texts.HourLetter)} ${m}${GetLanguage(Texts.MinuteLetter)}`
    if (m) return `${m}${GetLanguage(Texts.MinuteLetter)} ${s}${GetLanguage(Texts.SecondLetter)}`
    return s ? `${s}${GetLanguage(Texts.SecondLetter)}` : GetLanguage(Texts.ZeroSeconds)
  },

  /** Returns days and hours in words, or "1:2:3" below a day. Below an hour it returns the text for zero seconds. */
  formatActivityTimeStringForSecond(seconds: number): string {
    const [s, m, h, d] = TimeUtil.getTimeData(Math.max(seconds, 0))
    if (d) return textWith(Texts.DaysHours, d, h)
    return h ? `${h}:${m}:${s}` : GetLanguage(Texts.ZeroSeconds)
  },

  formatENTimeStringForSecond(seconds: number): string {
    if (seconds <= 0) return GetLanguage(Texts.ZeroSeconds)
    const [s, m, h, d] = TimeUtil.getTimeData(seconds)
    return d ? format(GetLanguage_UI(Texts.DaysAndClock), d, two(h), two(m), two(s)) : `${two(h)}:${two(m)}:${two(s)}`
  },

  /** Returns days and hours in words, or "01:02:05" below a day. For negative values it calls `onEnd`. */
  getTimeLeft(seconds: number, onEnd?: () => void): string | undefined {
    if (seconds < 0) {
      onEnd?.()
      return undefined
    }
    const [, , h, d] = TimeUtil.getTimeData(seconds)
    return d ? textWith(Texts.DaysHours, d, h) : TimeUtil.formatTimeForSecond(seconds)
  },

  /** Returns a text such as "3 days ago". */
  getDateDiff(then: number): string {
    return describeAge(TimeUtil.serverTime - then, Texts.YearsAgo)
  },

  /** Returns a text such as "in 3 days". */
  getDateDiffAfter(when: number): string {
    return describeAge(when - TimeUtil.serverTime, Texts.InYears)
  },

  /** Replaces the first group of each of the letters y M d h m s q S in a pattern such as "yyyy/MM/dd hh:mm:ss". */
  formatDate(time: CalendarTime, pattern: string): string {
    let text = pattern.replace(/y+/, run => String(time.year).slice(-run.length))
    const fields: [RegExp, number][] = [
      [/M+/, time.month],
      [/d+/, time.day],
      [/h+/, time.hour],
      [/m+/, time.minute],
      [/s+/, time.second],
      [/q+/, Math.floor((time.month + 2) / 3)],
      [/S+/, time.millisecond],
    ]
    for (const [run, value] of fields)
      text = text.replace(run, letters => (letters.length === 1 ? String(value) : two(value).slice(-2)))
    return text
  },
}

/** The lengths of years, months, weeks, days, hours and minutes, in the order of their texts. */
const AGES = [360 * DAY, 30 * DAY, WEEK, DAY, HOUR, MINUTE] as const

function describeAge(seconds: number, firstText: Texts): string {
  const unit = AGES.findIndex(size => seconds >= size)
  return unit < 0 ? GetLanguage(Texts.JustNow) : textWith(firstText + unit, Math.floor(seconds / AGES[unit]!))
}

/** Returns the server's last midnight before a time. */
export function midnight(seconds: number): number {
  const shift = zone * HOUR
  return Math.floor((seconds + shift) / DAY) * DAY - shift
}

/** Returns the device's Unix time. Unlike `getLocalTime`, it doesn't change with the device's time zone. */
function deviceSeconds(): number {
  return Math.floor(platform.date() / 1000)
}

function calendar(wallClockMs: number): CalendarTime {
  const date = new Date(wallClockMs)
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    day: date.getUTCDate(),
    weekday: date.getUTCDay(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
    second: date.getUTCSeconds(),
    millisecond: date.getUTCMilliseconds(),
  }
}

function two(value: number): string {
  return String(value).padStart(2, "0")
}
