import { BaseView } from "../../../ui/view/BaseView"

/** The way to people who help. */
export class KeFuNoticeView extends BaseView {
  override onInit(): void {
    this.onClick("btnWrite", () => NativeToJs.openCustomerServices())
  }
}
