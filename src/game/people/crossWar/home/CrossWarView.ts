import { tip } from "../../../../ui/text/tip"
import { BaseTabView } from "../../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { ActivityType } from "../../../activity/framework/ActivityDefine"
import { CommonEventDefine } from "../../../shared/CommonDefine"

const { Cross_War_Overview, Cross_War_Rank, Cross_War_Task, Cross_War_Shop } = PanelTabType
const NO_TASKS = 200234
/** Seconds after which it looks again whether the main screen has opened anything below it. */
const LOOK = 3

/** The war's home: where it stands, its ranks, tasks and goods. */
export class CrossWarView extends BaseTabView {
  override tabTypes = [Cross_War_Overview, Cross_War_Rank, Cross_War_Task, Cross_War_Shop]

  override onInit(): void {
    super.onInit()
    this.closesOn("imgMask", "btnClose")
  }

  override registerUpdateHandler(): void {
    this.addEvent(CommonEventDefine.JUMP_TO_MAIN_VIEW_SELECT_TYPE, () => this.close())
  }

  override onAfterOpenTab(): void {
    audioMgr.playSound("common_jiemian")
    this.setIndex(Cross_War_Overview)
    this.addTimer(LOOK, -1, () => uiMgr.getOpenView("MainView")?.setIndex(0))
  }

  override onTabSelected(type: PanelTabType, index: number): void {
    const war = ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)
    if (type === Cross_War_Task && war && !war.task_list.size) tip(NO_TASKS)
    else super.onTabSelected(type, index)
  }
}
