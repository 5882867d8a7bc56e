import { EventPacksView } from "../common/EventPacksView"
import { showLand } from "./lands"

/** The gift packs of most wheels and draw pools. */
export class HorseCarnivalGiftView extends EventPacksView {
  override onAfterOpen(): void {
    super.onAfterOpen()
    showLand(this, this.type)
  }
}
