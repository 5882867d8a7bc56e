import { BaseView } from "../../../../ui/view/BaseView"

/** What a hunt pays for. */
export class MultiRuleTips extends BaseView {
  override poolTime = 3000
}
