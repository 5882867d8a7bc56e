import type { Event } from "../../../base/event"
import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"
import type { ViewName } from "../../../ui/view/enterViews"
import { ActivityEventDefine, type ActivityType } from "../framework/ActivityDefine"
import { isOpen } from "./gate"
import { dateIn, isDayNew, markDay, type Zone } from "./marks"

/** When there may be something to announce. */
const whenever: readonly Event[] = [ActivityEventDefine.OnActivityListUpdate, ActivityEventDefine.OnActivityInfoUpdate]

/** Shows a player once a day that an activity runs, but for days that are left out; `eventPoster` is how that looks. */
export function announceDaily(
  view: ViewName,
  type: ActivityType,
  zone: Zone = "device",
  on = whenever,
  isLeftOut?: (date: CalendarTime) => boolean,
): void {
  const check = () => {
    if (!isOpen(type) || !isDayNew(view, zone) || uiMgr.ViewIsAddPop(view)) return
    if (isLeftOut?.(dateIn(zone, TimeUtil.serverTime))) return
    markDay(view, zone)
    uiMgr.addPopView(view)
  }
  for (const event of on) normalEvent.on(event, check)
}
