/*
 * Lists the races that are open and leads to the screen of each. Activity events collect and sort
 * the races again, while a timer only redraws the existing rows and the text for an empty list, so
 * countdowns run without a new sort. Each row finds its title and pictures in `races`. Its red dot
 * combines the count for tasks with the mark for an unopened round, which a tap removes.
 */
import { Texts } from "../../../../build/generated/texts"
import { DAY } from "../../../base/seconds"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { secondsLeft } from "../common/clock"
import { runIfOpen } from "../common/gate"
import { ActivityEventDefine, type ActivityInfo, raceTypes } from "../framework/ActivityDefine"
import { races } from "./races"

/** The list of open races. */
export class RankingRushView extends BaseView {
  override poolTime = 3000
  #list!: UIList<RaceRow>

  override onInit(): void {
    this.onClick("btnStore", () => uiMgr.openView("RankingRushStoreView"))
    this.#list = this.addList("scroll", RaceRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#show)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.#show)
  }

  override onAfterOpen(): void {
    // Rows work out their remaining time while rendering, so they have to be redrawn each second.
    this.every(1, () => {
      this.#list.updateAll()
      this.#showNone()
    })
    this.#show()
  }

  #show(): void {
    // A type without activity info turns into `[]`, which `flatMap` drops.
    const list = raceTypes
      .flatMap(type => ISN("ActivityDataCache").GetActivityInfo(type) ?? [])
      .filter(({ state }) => state === ActivityState.Open)
    // Longer races come first, and the lower id wins a tie. A race of 7 days (604800) is thus
    // above one of 3 days (259200).
    this.#list.datas = list.sort((a, b) => lengthOf(b) - lengthOf(a) || a.id - b.id)
    // Reads `datas`, so it has to follow the assignment.
    this.#showNone()
  }

  /** Shows a text if no race is open. On new realms it counts down to the first races, on a Monday. */
  #showNone(): void {
    this.need("none").active = !this.#list.datas?.length
    const opening = ISN("ActivityDataCache").GetActivityInfo(ActivityType.Seven2)?.state_time.get(ActivityState.Open)
    // Both an unknown opening and a Monday that has passed give 0 or less, which leads to the
    // plain text without a countdown.
    const left = opening ? mondayAfter(opening.start_time) - TimeUtil.serverTime : 0
    this.need("none/txtNone", Label).text =
      left > 0
        ? `${GetLanguage(Texts.TheFirstRacesBeginIn)}\n${TimeUtil.formatTimeStringForSecond(left)}`
        : GetLanguage(Texts.NoRaceIsOnNow)
  }
}

/** The duration of a race, in seconds. */
function lengthOf({ state_time }: ActivityInfo): number {
  // Without an entry for the open state the length is 0 - 0 = 0, which sorts the race last.
  const { start_time = 0, end_time = 0 } = state_time.get(ActivityState.Open) ?? {}
  return end_time - start_time
}

/** Returns the start of the first Monday after a day, in the server's time zone. Both are in server seconds. */
function mondayAfter(seconds: number): number {
  const { year, month, day } = TimeUtil.ServerDate(seconds * 1000)
  // `Date.UTC` counts months from 0, hence `month - 1`. The date is built and read in UTC, so the
  // time zone of the device can't shift the weekday.
  const weekday = new Date(Date.UTC(year, month - 1, day)).getUTCDay()
  // Sunday is 0 and needs 1 day; other days need 8 - `weekday`. A Wednesday (3) gives 5 days, and
  // a Monday (1) gives 7, so a day that is a Monday itself leads to the next one.
  return TimeUtil.getLocalTimeToUTC8(year, month, day) + DAY * (weekday ? 8 - weekday : 1)
}

/** Formats a duration as days and hours, or as hours, minutes and seconds if it is shorter than a day. */
function timeText(seconds: number): string {
  // For example, 90000 seconds are 1 day and 1 hour, while 3600 seconds have 0 days and are shown
  // as a clock.
  const [, , hours, days] = TimeUtil.getTimeData(seconds)
  return days ? textWith(Texts.DaysHours, days, hours) : TimeUtil.formatTimeStringForSecond(seconds)
}

/** Returns a day in the server's time zone, such as "12/25". */
function dayText(seconds: number): string {
  return TimeUtil.formatDate(TimeUtil.ServerDate(seconds * 1000), "MM/dd")
}

class RaceRow extends ListItem<ActivityInfo> {
  override onRender(race: ActivityInfo): void {
    const { title, land, sign } = races[race.type]!
    const { start_time = 0, end_time = 0 } = race.state_time.get(ActivityState.Open) ?? {}
    this.view.loadIcon(this.need("land", Sprite), "festival", `banner_${land}`)
    this.view.loadIcon(this.need("sign/icon", Sprite), "main", sign)
    this.need("txtName", Label).text = GetLanguage(title)
    // The end is exclusive: a race that ends at 00:00 on 12/25 shows 12/24 as its last day. The
    // time zone is added because the dates are those of the server.
    this.need("txtDate", Label).text =
      `${dayText(start_time)}-${dayText(end_time - 1)}${TimeUtil.GetServerTimeZoneStr()}`
    // This can reach 0 while the row is still listed, since only an activity event takes a race
    // off the list.
    const left = secondsLeft(race)
    this.need("time/txtTime", Label).text = left
      ? GetLanguage(Texts.RacesEndIn) + timeText(left)
      : GetLanguage(Texts.TimeIsUp)
    this.#showRed()
  }

  #showRed(): void {
    const { type } = this.data
    const tasks = ISN("ActivityDataCache").GetTaskRedNum(type)
    this.need("red").active = tasks + ISN("RankingRushDataCache").getRed(type) > 0
  }

  override onTap(): void {
    const race = this.data
    runIfOpen(race.type, () => {
      // The race between guilds has its own screen; the others share one.
      if (race.type === ActivityType.RankRush_5) uiMgr.openView("RankingRushMainView_2", race)
      else uiMgr.openView("RankingRushMainView", race)
      // Without a dot the current round needs no mark, so nothing is stored.
      if (!this.need("red").active) return
      ISN("RankingRushDataCache").setRed(race.type)
      // Updates the dot at once instead of at the next tick. It stays on if tasks still count.
      this.#showRed()
    })
  }
}
