import { deployment } from "../../../base/deployment"
import { MulLanguageUtil } from "../../../core/util/MulLanguageUtil"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseSubView } from "../../../ui/view/BaseSubView"

/** Opens a feedback form on the web, in the player's language if there is one. */
export class WelfareJumpView extends BaseSubView {
  override onInit(): void {
    this.onClick("btnForm", () => NativeToJs.openURL(feedbackForm().address))
  }

  override onAfterOpen(): void {
    this.loadIcon(this.need("btnForm/imgForm", Sprite), "icon_flzx", `img_${feedbackForm().language}`)
  }
}

/** Returns the form in the player's language, or the first one, which is English. */
function feedbackForm(): { language: string; address: string } {
  const forms = deployment.feedbackForms.split(" ")
  const at = Math.max(0, forms.indexOf(MulLanguageUtil.GetGurLanuage()))
  return { language: forms[at]!, address: forms[at + 1]! }
}
