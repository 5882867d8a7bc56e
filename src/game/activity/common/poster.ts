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

/** When there may be something to announce. */
const whenever: readonly Event[] = [ActivityEventDefine.OnActivityListUpdate, ActivityEventDefine.OnActivityInfoUpdate]

/**
 * Shows a player once a day that an activity runs, but for days that are left out; `EventPosterView` is how that looks.
 * Whoever has just begun learns to play first.
 */
export function announceDaily(
  view: ViewName,
  type: ActivityType,
  zone: Zone = "device",
  on = whenever,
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
  // Some servers list activities before they tell who the player is.
  normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, check)
  normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, changed => changed[PlayerAttr.ROLE_ATTR_LVL] && check())
}

/** From where on heroes hear of festivals. Servers may close the function itself, which belongs to one festival's hub. */
const levelOf = (id: OpenFunction) => configNewFuncOpen.getDataByKey(id)?.level ?? 0
