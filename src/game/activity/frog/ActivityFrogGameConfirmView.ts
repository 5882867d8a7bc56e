import { BasePopupView } from "../../../ui/view/BasePopupView"
import { ActivityFrogEvent } from "./FrogDefine"

/** Asks before the player leaves a run of the hammer game. The result of the run is lost. */
export class ActivityFrogGameConfirmView extends BasePopupView {
  #isLeaving = false

  override onInit(): void {
    this.closesOn("btns/btnCancel")
    this.onClick("btns/btnConfirm", () => {
      this.#isLeaving = true
      uiMgr.close("ActivityFrogGameView")
      this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#isLeaving = false
  }

  override onBeforeClose(): void {
    super.onBeforeClose()
    if (!this.#isLeaving) normalEvent.emit(ActivityFrogEvent.OnTangMoleGameContinue)
  }
}
