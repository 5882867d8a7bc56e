/*
 * Checks the server's clock, its calendar days and the texts for times against a fake platform.
 * The platform's functions read `now` and `device` at each call, so a test moves the clock or the
 * time zone by assigning to them. `TimeUtil` keeps its state between tests: `beforeEach` sets the
 * zone and the server's time again, and tests that need an opening time set their own. The fake
 * text functions return the id and four placeholders, so an expected text shows which text was
 * chosen and which values went into it.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import { HOUR } from "../../base/seconds"
import "../globals"
import type { OpenTime } from "../../config/columns"
import { setPlatform } from "../../engine/platform"
import { TimeUtil } from "./TimeUtil"

let now = 0
/** The device's hours east of UTC. */
let device = 0

/** Converts the server's time to Unix seconds. */
const at = (text: string) => TimeUtil.getServerDateByLocalStr(text) / 1000

beforeEach(() => {
  now = Date.UTC(2024, 2, 5, 2) // 10:00 in UTC+8, a Tuesday
  device = 0
  // The offset has the sign of `Date.getTimezoneOffset`: minutes, negative in the east, so a
  // device 8 hours east gives -480.
  setPlatform(Object.assign(Object.create(null), { date: () => now, timeZoneOffset: () => -device * 60 }))
  _G("GetLanguage", id => `${id}:%s,%s,%s,%s`)
  _G("GetLanguage_UI", id => `ui${id}:%s,%s,%s,%s`)
  TimeUtil.serverTimeZone = 8
  // Has to follow `setPlatform`, because the setter also stores the device's current second as the
  // point from which the server's time advances.
  TimeUtil.serverTime = now / 1000
})

describe("the server's clock", () => {
  it("advances from the last value, even if the device changes its time zone", () => {
    TimeUtil.heartTime = 1700000000
    now += 10_000
    // The loop assigns to the outer `device`. The elapsed 10 seconds come from Unix time, which no
    // offset changes.
    for (device of [0, 8, -5]) expect(TimeUtil.serverTime).toBe(1700000010)
    expect(TimeUtil.lastServerTime).toBe(1700000000)
  })

  it("keeps its time zone if a message has none", () => {
    TimeUtil.serverTimeZone = 5.5
    TimeUtil.serverTimeZone = 0
    TimeUtil.serverTimeZone = undefined
    expect(TimeUtil.GetServerTimeZoneStr()).toBe("(UTC+5.5)")
    expect(TimeUtil.ServerDate(Date.UTC(2024, 0, 1, 20))).toMatchObject({ day: 2, hour: 1, minute: 30, weekday: 2 })
    TimeUtil.serverTimeZone = -5
    expect(TimeUtil.GetServerTimeZoneStr()).toBe("(UTC-5)")
  })

  it("shifts the device's time by the difference of the time zones", () => {
    device = 8
    expect(TimeUtil.getLocalTime()).toBe(now / 1000)
    device = 0
    expect(TimeUtil.getLocalTime()).toBe(now / 1000 + 8 * HOUR)
  })
})

describe("the server's days", () => {
  it("starts day 2 at midnight, even if the realm opened a minute before", () => {
    TimeUtil.serverOpenTime = at("2024/3/4 23:59:00")
    TimeUtil.serverTime = at("2024/3/4 23:59:30")
    expect(TimeUtil.getServerOpenDay()).toBe(1)
    TimeUtil.serverTime = at("2024/03/05 00:00:00")
    // Days count from the midnight before the opening. Exactly one day has passed since then, and
    // 1 + 1 gives day 2.
    expect(TimeUtil.getServerOpenDay()).toBe(2)
    expect(TimeUtil.getNextDayTime()).toBe(at("2024/3/6 0:0:0"))
    expect(TimeUtil.getDeltaDays(at("2024/3/6 0:0:0") * 1000, at("2024/3/4 23:0:0") * 1000)).toBe(-2)
  })

  it.each<[OpenTime, string, boolean]>([
    [
      [
        1,
        [
          [2024, 3, 5],
          [12, 0, 0],
        ],
      ],
      "2024/3/5 11:59:59",
      false,
    ],
    [
      [
        1,
        [
          [2024, 3, 5],
          [12, 0, 0],
        ],
      ],
      "2024/3/5 12:00:00",
      true,
    ],
    [[2, 1, [0, 0, 0]], "2024/3/4 0:0:0", true],
    [[2, 3, [12, 0, 0]], "2024/3/6 11:59:59", false],
    [[2, 3, [12, 0, 0]], "2024/3/6 12:00:00", true],
  ])("opens %j at %s: %s", (rule, time, open) => {
    // For rules of kind 2 only the date of the opening counts: day 3 at 12:00 is 6 March at 12:00,
    // and day 1 at 0:00 is open before 18:00.
    TimeUtil.serverOpenTime = at("2024/3/4 18:00:00")
    TimeUtil.serverTime = at(time)
    expect(TimeUtil.checkOpenTime(rule)).toBe(open)
  })

  // It is Tuesday, 10:00. Tuesday at 9:00 is over, so it moves a week ahead, while 11:00 is still
  // today. Weekday 7 is taken modulo 7 and means Sunday, like 0.
  it.each([
    [0, 20, "2024/3/10 20:0"],
    [2, 9, "2024/3/12 9:0"],
    [2, 11, "2024/3/5 11:0"],
    [7, 1, "2024/3/10 1:0"],
  ])("finds the next weekday %i at %i", (weekday, hour, text) => {
    expect(TimeUtil.getFutureDateByDayTime(weekday, [hour, 0, 0])).toBe(text)
  })
})

describe("texts", () => {
  const { formatTimeForSecond, formatTimeToMS, formatTimeStringForSecond, formatTimeStringForSecondSimply } = TimeUtil
  const { formatActivityTimeStringForSecond, formatENTimeStringForSecond, getTimeLeft, msToHMS } = TimeUtil
  const none = "200001:%s,%s,%s,%s"

  it.each([
    [formatTimeForSecond, 0, "00:00:00"],
    [formatTimeForSecond, 59, "00:59"],
    [formatTimeForSecond, 3725, "01:02:05"],
    [formatTimeForSecond, 360000, "100:00:00"],
    [formatTimeToMS, 3725, "02:05"],
    [msToHMS, 3725000, "01:02:05"],
    [formatTimeStringForSecond, 0.5, none],
    [formatTimeStringForSecond, 90061, "200002:1,1,1,1"],
    [formatTimeStringForSecond, 65, "200004:1,5,%s,%s"],
    [formatTimeStringForSecondSimply, 0, none],
    [formatActivityTimeStringForSecond, 3723, "1:2:3"],
    [formatActivityTimeStringForSecond, 1800, none],
    [formatActivityTimeStringForSecond, 90000, "200006:1,1,%s,%s"],
    [formatENTimeStringForSecond, 3723, "01:02:03"],
    [formatENTimeStringForSecond, 90123, "ui300287:1,01,02,03"],
    [getTimeLeft, 0, "00:00:00"],
  ] as [(time: number) => string | undefined, number, string][])("%s of %d is %s", (write, time, text) => {
    expect(write(time)).toBe(text)
  })

  it("calls `onEnd` after the end", () => {
    const onEnd = vi.fn()
    expect(getTimeLeft(-1, onEnd)).toBeUndefined()
    expect(onEnd).toHaveBeenCalledOnce()
  })

  it.each([
    [59, "200007:%s,%s,%s,%s"],
    [3600, "200012:1,%s,%s,%s"],
    [7776000, "200009:3,%s,%s,%s"],
    [31104000, "200008:1,%s,%s,%s"],
  ])("describes %i seconds ago", (age, text) => {
    // The index of the largest unit that fits is added to the id of the text for years: 3600
    // seconds are one hour, index 4, so 200008 + 4 = 200012.
    expect(TimeUtil.getDateDiff(TimeUtil.serverTime - age)).toBe(text)
  })

  // Only the first run of a letter is replaced, so the second `SS` and `MM` stay. A single letter
  // writes the number in full, here 123.
  it.each([
    ["yyyy/MM/dd hh:mm:ss", "2024/03/05 07:08:09"],
    ["yy.MM.dd", "24.03.05"],
    ["M/d q S SS", "3/5 1 123 SS"],
    ["M/d MM", "3/5 MM"],
  ])("writes a date as %s", (pattern, text) => {
    const date = { year: 2024, month: 3, day: 5, weekday: 2, hour: 7, minute: 8, second: 9, millisecond: 123 }
    expect(TimeUtil.formatDate(date, pattern)).toBe(text)
  })

  it("returns dates in the device's time zone", () => {
    device = -11
    expect(TimeUtil.getDay()).toBe("2024-3-4")
    expect(TimeUtil.getTargetTimestamp(1)).toBe(Date.UTC(2024, 2, 4, 12))
  })

  it("finds the device's next midnight on the day when summer time begins", () => {
    const change = Date.UTC(2024, 2, 31, 1)
    setPlatform(Object.assign(Object.create(null), { timeZoneOffset: (at: number) => (at < change ? -60 : -120) }))
    // It is 1:00 local time, and the clock goes forward an hour later. Midnight has to use the
    // offset that holds then, -120, which gives 22:00 UTC; the present -60 would give 23:00.
    expect(TimeUtil.getTargetTimestamp(24, 0, 0, change - HOUR * 1000)).toBe(Date.UTC(2024, 2, 31, 22))
  })
})
