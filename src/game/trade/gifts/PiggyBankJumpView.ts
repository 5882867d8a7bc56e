import { BasePopupView } from "../../../ui/view/BasePopupView"

const DAILY_TASKS = 1

/** Offers to open the daily tasks, whose points fill the piggy bank. */
export class PiggyBankJumpView extends BasePopupView {
  override onInit(): void {
    this.closesOn("btnCancel")
    this.onClick("btnEnsure", () => {
      for (const view of ["PiggyBankJumpView", "RechargeGiftView", "PiggyBankView"] as const) uiMgr.close(view)
      if (!uiMgr.getOpenView("TaskAchievementView")) uiMgr.openView("TaskAchievementView", DAILY_TASKS)
    })
  }
}
