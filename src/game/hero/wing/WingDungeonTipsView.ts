import { CardType } from "../../../config/contract/privileges"
import { BaseView } from "../../../ui/view/BaseView"

/** Tells of the card with which a trial can be begun again. */
export class WingDungeonTipsView extends BaseView {
  override onInit(): void {
    this.closesOn("btnNo")
    this.onClick("btnGo", () => {
      uiMgr.openView("PrivilegeCardView", CardType.Wing)
      this.close()
    })
  }
}
