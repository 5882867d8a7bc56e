import { EventPacksView } from "../common/EventPacksView"
import { showLand } from "./lands"

/** The packs of most wheels and pools. */
export class HorseCarnivalGiftView extends EventPacksView {
  override onAfterOpen(): void {
    super.onAfterOpen()
    showLand(this, this.type)
  }
}
