import type { Event } from "../../../base/event"
import type { ActivityType } from "../../../config/contract/activities"
import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"
import type { ViewName } from "../../../ui/view/enterViews"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { dateIn, type Zone } from "./dates"
import { isOpen } from "./gate"
import { isDayNew, markDay } from "./marks"

/** Events after which the announcement is checked. */
const activityChanges: readonly Event[] = [
  ActivityEventDefine.OnActivityListUpdate,
  ActivityEventDefine.OnActivityInfoUpdate,
]

/**
 * Opens an `EventPosterView` once a day while an activity is open, except on days for which `isLeftOut` returns true.
 */
export function announceDaily(
  view: ViewName,
  type: ActivityType,
  zone: Zone = "device",
  on = activityChanges,
  isLeftOut?: (date: CalendarTime) => boolean,
): void {
  const check = () => {
    if (!isOpen(type) || !isDayNew(view, zone) || uiMgr.ViewIsAddPop(view)) return
    if (isLeftOut?.(dateIn(zone, TimeUtil.serverTime))) return
    markDay(view, zone)
    uiMgr.addPopView(view)
  }
  for (const event of on) normalEvent.on(event, check)
  // Some servers send the activities before the player's role.
  if (on === activityChanges) normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, check)
}
