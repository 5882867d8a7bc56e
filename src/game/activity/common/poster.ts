import type { Event } from "../../../base/event"
import { type CalendarTime, TimeUtil } from "../../../core/util/TimeUtil"
import type { ViewName } from "../../../ui/view/enterViews"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { PlayerAttr, RoleEventDefine } from "../../hero/role/RoleDefine"
import { ActivityEventDefine, type ActivityType } from "../framework/ActivityDefine"
import { dateIn, type Zone } from "./dates"
import { isOpen } from "./gate"
import { isDayNew, markDay } from "./marks"

const FESTIVALS = OpenFunction.FUNC_AUTUMN_ACTIVITY

/** Events after which the announcement is checked. */
const activityChanges: readonly Event[] = [
  ActivityEventDefine.OnActivityListUpdate,
  ActivityEventDefine.OnActivityInfoUpdate,
]

/**
 * Opens an `EventPosterView` once a day while an activity is open, except on days for which `isLeftOut` returns true.
 * Heroes below the level of the festival function don't see it.
 */
export function announceDaily(
  view: ViewName,
  type: ActivityType,
  zone: Zone = "device",
  on = activityChanges,
  isLeftOut?: (date: CalendarTime) => boolean,
): void {
  const check = () => {
    if (ISN("RoleDataCache").GetLevel() < levelOf(FESTIVALS)) return
    if (!isOpen(type) || !isDayNew(view, zone) || uiMgr.ViewIsAddPop(view)) return
    if (isLeftOut?.(dateIn(zone, TimeUtil.serverTime))) return
    markDay(view, zone)
    uiMgr.addPopView(view)
  }
  for (const event of on) normalEvent.on(event, check)
  // Some servers send the activities before the player's role.
  normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, check)
  normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, changed => changed[PlayerAttr.ROLE_ATTR_LVL] && check())
}

/** The level that a function needs. `CheckFuncOpen` fails on servers that close the function of a single festival. */
const levelOf = (id: OpenFunction) => configNewFuncOpen.getDataByKey(id)?.level ?? 0
