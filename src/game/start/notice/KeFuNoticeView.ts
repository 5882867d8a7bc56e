/*
 * Connects the window's button to the customer service of `NativeToJs`.
 */
import { BaseView } from "../../../ui/view/BaseView"

/** Opens the support page. */
export class KeFuNoticeView extends BaseView {
  override onInit(): void {
    this.onClick("btnWrite", () => NativeToJs.openCustomerServices())
  }
}
