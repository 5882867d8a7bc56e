import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import type { Opening } from "../../../ui/view/enterViews"
import { goodsName } from "../../shared/goodsName"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ActivityEventDefine, ActivityState, type ActivityType } from "../framework/ActivityDefine"
import { dayText, type Zone } from "./dates"
import { isOpen } from "./gate"

export interface EventPoster {
  type: ActivityType
  /** The event's hub, where its button leads. */
  hub: Opening
  zone?: Zone
  /** Tells of goods instead of dates: a text above each, and its template. */
  gifts?: readonly (readonly number[])[]
}

/** Tells of an event and its dates. Its prefab is a `PosterWindow`; `announceDaily` lets it come by itself. */
export abstract class EventPosterView extends BaseView {
  abstract readonly rules: EventPoster
  slots: readonly ItemGrid[] = []

  override onInit(): void {
    const { hub, gifts = [] } = this.rules
    this.onClick("btnGo", () => {
      uiMgr.openAs(hub)
      this.close()
    })
    this.slots = gifts.map((_, i) => new ItemGrid(this, this.need(`land/gift${i}/itemGrid`)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type, state }) => {
      if (type === this.rules.type && state !== ActivityState.Open) this.close()
    })
  }

  override onAfterOpen(): void {
    const { type, zone = "device", gifts } = this.rules
    if (gifts) {
      for (const [i, [text = 0, gtid = 0]] of gifts.entries()) {
        this.need(`land/gift${i}/txtTitle`, Label).text = GetLanguage(text)
        this.need(`land/gift${i}/txtName`, Label).text = goodsName(gtid)
        this.slots[i]!.SetItemId(gtid)
      }
      return
    }
    const times = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)
    // It may have waited its turn until the event was over.
    if (!times || !isOpen(type)) {
      this.close()
      return
    }
    // It ends with its last day.
    const days = `${dayText(zone, times.start_time)} – ${dayText(zone, times.end_time - 1)}`
    this.need("txtDate", Label).text = format(GetLanguage(Texts.ItRuns), days)
  }
}
