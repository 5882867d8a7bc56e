import { CardType } from "../../../config/contract/privileges"
import { BaseView } from "../../../ui/view/BaseView"

/** Offers the privilege card that allows resets of a trial. */
export class WingDungeonTipsView extends BaseView {
  override onInit(): void {
    this.closesOn("btnNo")
    this.onClick("btnGo", () => {
      uiMgr.openView("PrivilegeCardView", CardType.Wing)
      this.close()
    })
  }
}
