import { format } from "../../../base/format"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import type { Opening } from "../../../ui/view/enterViews"
import { ActivityState, type ActivityType } from "../framework/ActivityDefine"
import { dateIn, type Zone } from "./marks"

const FROM_TO = 200102

export interface Poster {
  type: ActivityType
  /** The event's hub, where its button leads. */
  hub: Opening
  zone?: Zone
}

/** Tells of an event and its dates. Its prefab is a `PosterWindow`; `announceDaily` lets it come by itself. */
export function eventPoster({ type, hub, zone = "device" }: Poster) {
  return class extends BaseView {
    override onInit(): void {
      this.closesOn("imgMask")
      this.onClick("btnGo", () => {
        uiMgr.tryOpen(hub)
        this.close()
      })
    }

    override onAfterOpen(): void {
      const times = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)
      if (!times) {
        this.close()
        return
      }
      const from = TimeUtil.formatDate(dateIn(zone, times.start_time), "yy.MM.dd")
      const to = TimeUtil.formatDate(dateIn(zone, times.end_time), "MM.dd")
      this.need("txtDate", Label).text = format(GetLanguage(FROM_TO), `${from}-${to}`)
    }
  }
}
