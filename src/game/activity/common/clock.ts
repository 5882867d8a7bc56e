import { Texts } from "../../../../build/generated/texts"
import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import type { BaseView } from "../../../ui/view/BaseView"
import type { ActivityInfo } from "../framework/ActivityDefine"

/** "It begins in", "It ends in" and "It closes in", by state. */
const captions: Readonly<Partial<Record<ActivityState, number>>> = {
  [ActivityState.Preview]: Texts.ItBeginsIn,
  [ActivityState.Open]: Texts.ItEndsIn,
  [ActivityState.EndShow]: Texts.ItClosesIn,
}

/** Seconds until the current state of an activity ends. */
export function secondsLeft(activity: ActivityInfo | undefined): number {
  if (!activity?.state) return 0
  const period = activity.state_time.get(activity.state) ?? activity.state_time.get(ActivityState.Open)
  return Math.max((period?.end_time ?? 0) - TimeUtil.serverTime, 0)
}

/** "It ends in 3d 4h 12m 5s" */
export function timeLeftText(type: ActivityType): string {
  const activity = ISN("ActivityDataCache").GetActivityInfo(type)
  const left = secondsLeft(activity)
  if (!activity || !left) return GetLanguage(Texts.TimeIsUp)
  return `${GetLanguage(captions[activity.state] ?? 0)} ${TimeUtil.formatTimeStringForSecond(left)}`
}

/**
 * "It ends in 3d 4h", and on the last day "It ends in 04:12:05". Before and after the event the same as `timeLeftText`.
 */
export function shortTimeLeftText(type: ActivityType): string {
  const activity = ISN("ActivityDataCache").GetActivityInfo(type)
  const left = secondsLeft(activity)
  if (!left || activity?.state !== ActivityState.Open) return timeLeftText(type)
  const [, , hours, days] = TimeUtil.getTimeData(left)
  if (days) return textWith(Texts.RaceEndsInDays, days, hours)
  return GetLanguage(Texts.RaceEndsInClock) + TimeUtil.formatTimeForSecond(left)
}

/** The path of the clock in an `EventWindow`. */
export const WINDOW_CLOCK = "top/time/txtTime"

/** Shows `time()` in a label and updates it every second while the view is open. Default path: a `Countdown`'s. */
export function runClock(view: BaseView, time: () => string, path = "time/txtTime"): void {
  const show = () => {
    view.need(path, Label).text = time()
  }
  view.every(1, show)
  show()
}
