import { BaseView } from "../../../../ui/view/BaseView"

/** Explains the rewards of a hunt. */
export class MultiRuleTips extends BaseView {
  override poolTime = 3000
}
