import { GiftType } from "../../../config/contract/bundles"
import { EventPacksView } from "./EventPacksView"

/** The only pack of an activity, without a countdown. Before the start, its first day replaces the price. */
export class SinglePackView extends EventPacksView {
  override onAfterOpen(): void {
    super.onAfterOpen()
    this.need("top/time").active = false
  }

  /** Shows the first bundle of the round only. */
  override show(): void {
    const { round = 0 } = ISN("ActivityDataCache").GetActivityInfo(this.type) ?? {}
    this.packs.show([{ packs: ISN("PayDataCache").GetAcivityGift(GiftType.Activity, this.type, round).slice(0, 1) }])
  }
}
