/*
 * Shows one of two questions over a puzzle, picked by the first open argument. Yes either closes
 * the puzzle view or emits the reset event, which makes the board load its level again. No changes
 * nothing.
 */
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { ActivitySakuraEvent, PuzzleQuestion } from "./SakuraDefine"

/** Asks whether to leave or restart a puzzle. */
export class ActivitySakuraGameConfirmView extends BasePopupView {
  declare openArgs: [question: PuzzleQuestion]

  override onInit(): void {
    this.closesOn("btns/btnCancel")
    this.onClick("btns/btnConfirm", () => {
      // Every value other than `Leave` counts as a restart, here and in the text below.
      if (this.openArgs[0] === PuzzleQuestion.Leave) uiMgr.close("ActivitySakuraGameView")
      else normalEvent.emit(ActivitySakuraEvent.OnSakuraGameReset)
      this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const question = this.openArgs[0] === PuzzleQuestion.Leave ? Texts.LeavePuzzle : Texts.StartThisPuzzleOver
    this.need("txtTip", Label).text = GetLanguage(question)
  }
}
