import { Texts } from "../../../../build/generated/texts"
import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import type { Pairs } from "../../../config/pairs"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import type { Opening } from "../../../ui/view/enterViews"
import { goodsName } from "../../shared/goodsName"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { dayText, type Zone } from "./dates"
import { isOpen } from "./gate"

export interface EventPoster {
  type: ActivityType
  /** The event's hub, which the button opens. */
  hub: Opening
  zone?: Zone
  /** Goods that are shown instead of the dates: pairs of a text and a `gtid`. */
  gifts?: Pairs
}

/** Announces an event with its dates. Its prefab is a `PosterWindow`. `announceDaily` opens it once a day. */
export abstract class EventPosterView extends BaseView {
  abstract readonly rules: EventPoster
  #slots: readonly ItemGrid[] = []

  override onInit(): void {
    const { hub, gifts = [] } = this.rules
    this.onClick("btnGo", () => {
      uiMgr.openAs(hub)
      this.close()
    })
    this.#slots = gifts.map((_, i) => new ItemGrid(this, this.need(`land/gift${i}/itemGrid`)))
  }

  override onAfterOpen(): void {
    const { type, zone = "device", gifts } = this.rules
    const times = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)
    // Pop-ups are queued: the event may be over by now.
    if (!times || !isOpen(type)) {
      this.close()
      return
    }
    if (gifts) {
      for (const [i, [text = 0, gtid = 0]] of gifts.entries()) {
        this.need(`land/gift${i}/txtTitle`, Label).text = GetLanguage(text)
        this.need(`land/gift${i}/txtName`, Label).text = goodsName(gtid)
        this.#slots[i]!.SetItemId(gtid)
      }
      return
    }
    // `end_time` is the first second after the last day.
    const [first, last] = [times.start_time, times.end_time - 1]
    const days = [first, last].map(day => dayText(zone, day)).join(" – ")
    this.need("txtDate", Label).text = textWith(Texts.ItRuns, days)
  }
}
