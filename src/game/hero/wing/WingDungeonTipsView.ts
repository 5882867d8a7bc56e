import { BaseView } from "../../../ui/view/BaseView"
import { RICH_CARD } from "./trialStages"

/** Tells of the card with which a trial can be begun again. */
export class WingDungeonTipsView extends BaseView {
  override onInit(): void {
    this.closesOn("btnNo")
    this.onClick("btnGo", () => {
      uiMgr.openView("PrivilegeCardView", RICH_CARD)
      this.close()
    })
  }
}
