import { BaseView } from "../../../ui/view/BaseView"
import { ActivitySakuraEvent } from "./SakuraDefine"

/** All lamps shine. */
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
