/*
 * Sends the typed code unchanged when the button or the return key is pressed. The view stays open
 * until `OnInviteStateUpdate` reports a reply, and empties the box before closing so that the old
 * code does not remain.
 */
import { Texts } from "../../../../build/generated/texts"
import { UIEditBox } from "../../../ui/text/UIEditBox"
import { BaseView } from "../../../ui/view/BaseView"
import { CodeInviteDefine } from "./CodeInviteDefine"

/** Asks for the invite code of another player. */
export class CodeInputView extends BaseView {
  override onInit(): void {
    this.onClick("btnConfirm", () => ISN("CodeInviteControl").reqCodeInviteBind(this.need("EditBox", UIEditBox).text))
    this.pressOnReturn("EditBox", "btnConfirm")
  }

  override registerUpdateHandler(): void {
    this.addEvent(CodeInviteDefine.OnInviteStateUpdate, this.close)
  }

  override onAfterOpen(): void {
    this.need("EditBox", UIEditBox).placeholder = GetLanguage_UI(Texts.TypeACode)
  }

  override onBeforeClose(): void {
    this.need("EditBox", UIEditBox).text = ""
  }
}
