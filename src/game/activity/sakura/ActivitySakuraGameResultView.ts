import { BaseView } from "../../../ui/view/BaseView"
import { ActivitySakuraEvent } from "./SakuraDefine"

/** Congratulates the player on a solved puzzle. A tap leads back to the list. */
export class ActivitySakuraGameResultView extends BaseView {
  override leave(): void {
    uiMgr.close("ActivitySakuraGameView")
    this.close()
    normalEvent.emit(ActivitySakuraEvent.OnSakuraGameViewInit)
  }

  override onAfterOpen(): void {
    audioMgr.playSound("victory")
  }
}
