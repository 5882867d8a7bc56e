import { deployment } from "../../../base/deployment"
import { MulLanguageUtil } from "../../../core/util/MulLanguageUtil"
import { BaseSubView } from "../../../ui/view/BaseSubView"

/** Leads to a form in which players say what they think. */
export class WelfareJumpView extends BaseSubView {
  override onInit(): void {
    this.onClick("btnForm", () => {
      const forms = deployment.feedbackForms.split(" ")
      const own = forms.indexOf(MulLanguageUtil.GetGurLanuage())
      NativeToJs.openURL(forms[Math.max(0, own) + 1]!)
    })
  }
}
