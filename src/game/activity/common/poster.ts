import type { ViewName } from "../../../ui/view/enterViews"
import { ActivityEventDefine, type ActivityType } from "../framework/ActivityDefine"
import { isOpen } from "./gate"
import { isDayNew, markDay, type Zone } from "./marks"

/** Shows a player once a day that an activity runs; `EventPosterView` is how that looks. */
export function announceDaily(view: ViewName, type: ActivityType, zone: Zone = "device"): void {
  const check = () => {
    if (!isOpen(type) || !isDayNew(view, zone) || uiMgr.ViewIsAddPop(view)) return
    markDay(view, zone)
    uiMgr.addPopView(view)
  }
  normalEvent.on(ActivityEventDefine.OnActivityListUpdate, check)
  normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, check)
}
