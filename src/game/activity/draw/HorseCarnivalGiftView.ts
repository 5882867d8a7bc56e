import { eventPacks } from "../common/eventPacks"
import { showLand } from "./lands"

/** The packs of most wheels and pools. */
export class HorseCarnivalGiftView extends eventPacks() {
  override onAfterOpen(): void {
    super.onAfterOpen()
    showLand(this, this.type)
  }
}
