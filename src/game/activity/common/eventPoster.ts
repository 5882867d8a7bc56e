import { format } from "../../../base/format"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import type { Opening } from "../../../ui/view/enterViews"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ActivityState, type ActivityType } from "../framework/ActivityDefine"
import { dateIn, type Zone } from "./marks"

const FROM_TO = 200102

export interface Poster {
  type: ActivityType
  /** The event's hub, where its button leads. */
  hub: Opening
  zone?: Zone
  /** Tells of goods instead of dates: a text above each, and its template. */
  gifts?: readonly (readonly number[])[]
  /** How its first and last day are written. */
  dates?: readonly [from: string, to: string]
}

/** Tells of an event and its dates. Its prefab is a `PosterWindow`; `announceDaily` lets it come by itself. */
export function eventPoster({ type, hub, zone = "device", gifts, dates = ["yy.MM.dd", "MM.dd"] }: Poster) {
  return class extends BaseView {
    slots: readonly ItemGrid[] = []

    override onInit(): void {
      this.closesOn("imgMask")
      this.onClick("btnGo", () => {
        uiMgr.tryOpen(hub)
        this.close()
      })
      this.slots = (gifts ?? []).map((_, i) => new ItemGrid(this, this.need(`land/gift${i}/itemGrid`)))
    }

    override onAfterOpen(): void {
      if (gifts) {
        for (const [i, [text = 0, gtid = 0]] of gifts.entries()) {
          this.need(`land/gift${i}/txtTitle`, Label).text = GetLanguage(text)
          this.need(`land/gift${i}/txtName`, Label).text = configGoods.getDataByKey(gtid)?.name ?? ""
          this.slots[i]!.SetItemId(gtid)
        }
        return
      }
      const times = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)
      if (!times) {
        this.close()
        return
      }
      const from = TimeUtil.formatDate(dateIn(zone, times.start_time), dates[0])
      const to = TimeUtil.formatDate(dateIn(zone, times.end_time), dates[1])
      this.need("txtDate", Label).text = format(GetLanguage(FROM_TO), `${from}-${to}`)
    }
  }
}
