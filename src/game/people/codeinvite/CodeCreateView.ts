import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { copyCode } from "./copyCode"

/** Shows the player's invite code, with a button to copy it. */
export class CodeCreateView extends BaseView {
  override onInit(): void {
    this.onClick("root/btnCopy", copyCode)
  }

  override onAfterOpen(): void {
    this.need("root/nodeCode/nodeMyCode/txtMyCode", Label).text = ISN("CodeInviteDataCache").inviteCode
  }
}
