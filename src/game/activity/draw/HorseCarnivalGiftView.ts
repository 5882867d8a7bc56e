import { EventPacksView } from "../common/EventPacksView"
import { showBanner } from "./banners"

/** The gift packs of most wheels and draw pools. */
export class HorseCarnivalGiftView extends EventPacksView {
  override onAfterOpen(): void {
    super.onAfterOpen()
    showBanner(this, this.type)
  }
}
