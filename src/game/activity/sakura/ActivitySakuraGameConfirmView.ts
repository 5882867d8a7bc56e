import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { ActivitySakuraEvent } from "./SakuraDefine"

/** The `question` that asks whether to leave the puzzle. Any other value asks whether to restart it. */
const QUIT = 1

/** Asks whether to leave or restart a puzzle. */
export class ActivitySakuraGameConfirmView extends BasePopupView {
  declare openArgs: [question: number]

  override onInit(): void {
    this.closesOn("btns/btnCancel")
    this.onClick("btns/btnConfirm", () => {
      if (this.openArgs[0] === QUIT) uiMgr.close("ActivitySakuraGameView")
      else normalEvent.emit(ActivitySakuraEvent.OnSakuraGameReset)
      this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const question = this.openArgs[0] === QUIT ? Texts.LeavePuzzle : Texts.StartThisPuzzleOver
    this.need("txtTip", Label).text = GetLanguage(question)
  }
}
