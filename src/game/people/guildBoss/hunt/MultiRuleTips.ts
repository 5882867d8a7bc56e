import { BasePopupView } from "../../../../ui/view/BasePopupView"

/** What a hunt pays for. */
export class MultiRuleTips extends BasePopupView {
  override poolTime = 3000
}
