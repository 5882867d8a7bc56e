import { Texts } from "../../../../build/generated/texts"
import { EditBox } from "../../../engine/components/EditBox"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"

/** Window for entering gift codes. It stays open, so that players can enter several codes. */
export class RedeemCodeView extends BaseView {
  override poolTime = 3000

  override onInit(): void {
    this.need("edit", EditBox).placeholder = GetLanguage_UI(Texts.TypeAGiftCode)
    this.onClick("btnEnsure", () => {
      const code = this.need("edit", EditBox).text
      if (code) ISN("RedeemCodeControl").reqGiftCode(code)
      else tip(Texts.CodeMissing)
    })
    this.pressOnReturn("edit", "btnEnsure")
  }
}
